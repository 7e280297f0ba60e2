#pragma once
#include "Graphics/Sprite.h"

namespace App::StarsDrawing {

using namespace Engine;

// Stars and lines share one picture, so that hundreds of them are drawn at once.
enum class SheetPart { Star, Sparkle, Glow, Ray, LineBody, LineDashes, Nothing };

Shared<Sprite> SpriteOf(SheetPart part);

}  // namespace App::StarsDrawing
