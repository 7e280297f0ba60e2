#pragma once
#include "App/Tools/ToolType.h"
#include "Graphics/Sprite.h"

namespace App::Tools {

using namespace Engine;

// A tool with one colour, pattern or shine chosen for it: how it paints and how it looks on the shelf.
struct ToolDataset {
  ToolType CurrentToolType = ToolType::Brush;
  int ColorId = 0;
  Color FillColor, StrokeColor, ShadowColor;  // of its icons; the trail behind the finger has StrokeColor
  Color DrawingColor;
  Shared<Sprite> StrokeSprite;   // a ready-made picture in place of the stroke
  Shared<Sprite> PatternSprite;  // a pattern, rainbow or shine: then the tool paints with it
  int GlareTransparency = 0;     // of the highlight on icons: 100 is fully there, 0 not at all
};

}  // namespace App::Tools
