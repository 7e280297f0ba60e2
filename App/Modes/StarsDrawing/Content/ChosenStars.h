#pragma once
#include "App/Menus/CardsGallery/CardData.h"
#include "App/Menus/CardsGallery/ChosenCard.h"
#include "App/Modes/StarsDrawing/Content/StarsManifest.h"

namespace App::StarsDrawing {

using namespace Engine;

inline constexpr const char* GameKey = "starsDrawing";  // the mode's save folder

// One character of the menu. Its name is also its save folder and the key of its stars' colours.
class StarsDrawingMenuCardViewData : public Menus::ICardData {
 public:
  StarsDrawingMenuCardViewData(std::string category, CharacterInfo character)
      : categoryName(std::move(category)), character(std::move(character)) {}

  std::string categoryName;
  CharacterInfo character;

  const std::string& FileName() const override { return character.name; }
  const Shared<Sprite>& Icon() const override { return _noIcon; }  // it comes later, from its bundle
  std::string AnalyticsName() const override { return character.name; }

 private:
  Shared<Sprite> _noIcon;
};

using ChosenStars = Menus::ChosenCard<StarsDrawingMenuCardViewData>;

}  // namespace App::StarsDrawing
