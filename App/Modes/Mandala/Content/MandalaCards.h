#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"

namespace App::Mandala {

using namespace Engine;

// How often a stroke appears.
enum class MandalaMode { x2, x4, x6, x8 };
constexpr MandalaMode AllModes[] = {MandalaMode::x2, MandalaMode::x4, MandalaMode::x6, MandalaMode::x8};
constexpr int CopiesIn(MandalaMode mode) { return 2 * (int(mode) + 1); }
std::string NameOf(MandalaMode mode);

class MandalaCardData : public Menus::CardDataBase {
 public:
  MandalaCardData(const std::string& name, MandalaMode mode);
  Shared<Sprite> Page() const;  // what is painted over
  const MandalaMode mode;
};

// The gallery's pictures, in its order: drawings of Content/Mandala.
struct MandalaCardsConfig {
  std::vector<std::vector<std::string>> pictures{{"Butterfly", "Owl", "Vase", "Tree"},
                                                 {"Fish", "Castle", "Leaves", "Waves"},
                                                 {"Hearts", "Rose", "Butterflies", "Honeycomb"},
                                                 {"Flower", "Sun", "Star", "Snow"}};  // by mode
};

class MandalaCardsDataProvider {
 public:
  explicit MandalaCardsDataProvider(const MandalaCardsConfig& config);
  const std::vector<MandalaCardData>& GetCardsData() const { return _cards; }

 private:
  std::vector<MandalaCardData> _cards;
};

// Which tab and picture the child chose: the menu sets them, the game opens the picture.
class ChosenMandala : public Menus::ChosenCard<MandalaCardData> {
 public:
  MandalaMode mode = MandalaMode::x2;
  // Pictures of the last tab let the child change the mirrors while it paints.
  bool IsMultiMode() const { return mode == MandalaMode::x8; }
};

}  // namespace App::Mandala
