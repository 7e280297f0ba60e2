#include "App/Modes/PixelDrawing/Content/PixelDrawingCards.h"

#include "UI/Image.h"

namespace App::PixelDrawing {

PixelDrawingCardData::PixelDrawingCardData(const std::string& picture)
    : CardDataBase(picture, UI::SpriteNamed("PixelDrawing/" + picture + "Line"), {}),
      _colorIcon(UI::SpriteNamed("PixelDrawing/" + picture + "Color")),
      _drawingSprite(UI::SpriteNamed("PixelDrawing/" + picture)) {}

}  // namespace App::PixelDrawing
