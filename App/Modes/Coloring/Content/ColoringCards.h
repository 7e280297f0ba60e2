#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"

namespace App::Coloring {

using namespace Engine;

class ColoringCardData : public Menus::CardDataBase {
 public:
  explicit ColoringCardData(const std::string& picture);
  std::string AnalyticsName() const override { return "coloring_" + CardDataBase::AnalyticsName(); }
};

// The gallery's pictures, in its order: drawings of Content/Pictures.
struct ColoringCardsConfig {
  std::vector<std::string> pictures{
      "Vexi",      "Cat",          "Rocket",   "Car",       "Fish",        "Dinosaur", "Cupcake",
      "Pip",       "Castle",       "Turtle",   "Butterfly", "Train",       "Whale",    "IceCream",
      "Robot",     "Toto",         "Owl",      "Sailboat",  "Mora",        "Fluff",    "Chicken",
      "Elephant",  "Helicopter",   "Princess", "Burger",    "Octopus",     "Rabbit",   "Astronaut",
      "Pumpkin",   "FireEngine",   "Lion",     "Knight",    "Apple",       "Crab",     "Tractor",
      "Hatchling", "Moon",         "Mermaid",  "Digger",    "FrogPrince",  "Penguin",  "WashingMachine",
      "Banana",    "Sheep",        "Rover",    "Spider",    "Stegosaurus", "Clock",    "Mummy",
      "Pterosaur", "RobotDinosaur"};
};

using ChosenColoring = Menus::ChosenCard<ColoringCardData>;

}  // namespace App::Coloring
