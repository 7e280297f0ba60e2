#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"

namespace App::ColorByNumber {

using namespace Engine;

// A picture to colour by number; its icon shows the lines alone.
class ColorByNumberCardData : public Menus::CardDataBase {
 public:
  explicit ColorByNumberCardData(const std::string& picture);

  std::string AnalyticsName() const override { return "cbn_" + CardDataBase::AnalyticsName(); }
  const Shared<Sprite>& ColorIcon() const { return _colorIcon; }

 private:
  Shared<Sprite> _colorIcon;
};

// The gallery's pictures, in its order: drawings of Content/Pictures/Scenes.
struct ColorByNumberCardsConfig {
  std::vector<std::string> pictures{"Balloon",     "Castle", "Whale",    "Dinosaur", "Teddy",    "Butterfly",
                                    "Rocket",      "Cake",   "Train",    "Reef",     "Mushroom", "Ship",
                                    "Caterpillar", "Owl",    "IceCream", "Farm"};
};

using ChosenNumbers = Menus::ChosenCard<ColorByNumberCardData>;

}  // namespace App::ColorByNumber
