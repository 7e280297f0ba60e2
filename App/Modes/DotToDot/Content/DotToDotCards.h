#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"

namespace App::DotToDot {

using namespace Engine;

class DotToDotCardData : public Menus::CardDataBase {
 public:
  explicit DotToDotCardData(const std::string& picture);
  std::string AnalyticsName() const override { return "dtd_" + CardDataBase::AnalyticsName(); }
};

// The gallery's pictures, from few dots to many: drawings of Content/Pictures.
struct DotToDotCardsConfiguration {
  std::vector<std::string> cards{"Pizza",  "Cupcake", "Owl",      "Pig",       "Rocket",    "Fish",
                                 "Cat",    "Alien",   "Castle",   "Planet",    "Car",       "Chicken",
                                 "Dragon", "Unicorn", "Toto",     "Slime",     "Butterfly", "Train",
                                 "Cactus", "Sun",     "Airplane", "Crocodile", "Jellyfish", "Fortress"};
};

using ChosenDots = Menus::ChosenCard<DotToDotCardData>;

}  // namespace App::DotToDot
