#pragma once
#include "App/Tools/ToolDataHolder.h"
#include "UI/Image.h"

namespace App::Tools {

// The part of an icon that shows the chosen colour, or the pattern within the same shape: its object has a
// Mask, too.
struct FillLayer {
  Ref<UI::Image> mask, pattern;

  void Show(Color color, const Shared<Sprite>& sprite) const;
  void SetTileScale(float pixelsPerUnit) const;
};

// Its outline: tinted, or ready-made.
struct StrokeLayer {
  Ref<UI::Image> tinted, preColored;

  void Show(const DippedTool& tool) const;
};

}  // namespace App::Tools
