#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"

namespace App::Scratch {

using namespace Engine;

class ScratchCardData : public Menus::CardDataBase {
 public:
  explicit ScratchCardData(const std::string& picture);
  std::string AnalyticsName() const override { return "scratch_" + CardDataBase::AnalyticsName(); }
  // The name of the layer whose shape must be scratched free.
  std::string ProgressMask() const { return "Scratch/" + FileName() + "/progress"; }
};

// The gallery's pictures, in its order: drawings of Content/Pictures.
struct ScratchCardsConfiguration {
  std::vector<std::string> pictures{"Unicorn",   "LongNeck", "Pizza", "RobotDog", "Cow",   "Alien", "Dragon",
                                    "ThreeHorn", "Toaster",  "Pig",   "Planet",   "Ghost", "Slime"};
};

using ChosenScratch = Menus::ChosenCard<ScratchCardData>;

}  // namespace App::Scratch
