#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"
#include "App/Painting/Canvas/IGameKeyProvider.h"

namespace App::Scratch {

using namespace Engine;

class ScratchCardData : public Menus::CardDataBase {
 public:
  explicit ScratchCardData(const std::string& picture);
  std::string AnalyticsName() const override { return "scratch_" + CardDataBase::AnalyticsName(); }
  // The sprite whose shape must be scratched free.
  std::string ProgressMask() const { return "Scratch/" + FileName() + "/progress"; }
};

// The gallery's pictures, in its order: drawings of Content/Pictures.
struct ScratchCardsConfiguration {
  std::vector<std::string> Pictures{"Unicorn",   "LongNeck", "Pizza", "RobotDog", "Cow",   "Alien", "Dragon",
                                    "ThreeHorn", "Toaster",  "Pig",   "Planet",   "Ghost", "Slime"};
};

class ScratchCardsProvider {
 public:
  explicit ScratchCardsProvider(const ScratchCardsConfiguration& configuration)
      : cards_(configuration.Pictures.begin(), configuration.Pictures.end()) {}
  const std::vector<ScratchCardData>& GetCardsData() const { return cards_; }

 private:
  std::vector<ScratchCardData> cards_;
};

class ScratchContentService : public Menus::ChosenCard<ScratchCardData> {};

using ScratchContentServiceProvider = Painting::ContentServiceProvider<ScratchContentService>;

struct ScratchGameKeyProvider : Painting::IGameKeyProvider {
  std::string GameKey() const override { return "scratch"; }
};

}  // namespace App::Scratch
