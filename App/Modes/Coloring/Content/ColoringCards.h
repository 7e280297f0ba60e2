#pragma once
#include "App/Menus/CardsGallery/CardData.h"

namespace App::Coloring {

using namespace Engine;

class ColoringCardData : public Menus::CardDataBase {
 public:
  using CardDataBase::CardDataBase;
  std::string AnalyticsName() const override { return "coloring_" + CardDataBase::AnalyticsName(); }
};

struct ColoringCardsData {
  std::vector<ColoringCardData> Cards;
};

// The gallery's pictures, in its order: drawings of Content/Pictures.
struct ColoringCardsConfig {
  std::vector<std::string> Pictures{"Vexi",  "Cat",    "Rocket", "Car",       "Fish",  "Dinosaur", "Cupcake",
                                    "Pip",   "Castle", "Turtle", "Butterfly", "Train", "Whale",    "IceCream",
                                    "Robot", "Toto",   "Owl",    "Sailboat",  "Mora",  "Fluff",    "Chicken"};
};

class IColoringCardsDataProvider {
 public:
  virtual ~IColoringCardsDataProvider() = default;
  virtual const ColoringCardsData& GetCardsData() = 0;
};

class InBuildColoringDataProvider : public IColoringCardsDataProvider {
 public:
  explicit InBuildColoringDataProvider(const ColoringCardsConfig& config);
  const ColoringCardsData& GetCardsData() override { return cards_; }

 private:
  ColoringCardsData cards_;
};

}  // namespace App::Coloring
