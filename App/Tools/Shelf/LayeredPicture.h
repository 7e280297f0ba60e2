#pragma once
#include "App/Tools/ToolDataHolder.h"
#include "UI/Image.h"

namespace App::Tools {

// The part of an icon that shows the chosen colour, or the pattern in the same shape: the object of `mask`
// also has a UI::Mask, which cuts the pattern.
struct FillLayer {
  Ref<UI::Image> mask, pattern;

  void Show(Color color, const Shared<Sprite>& sprite) const;
  void SetTileScale(float pixelsPerUnit) const;
};

// The icon's outline: tinted, or ready-made.
struct StrokeLayer {
  Ref<UI::Image> tinted, preColored;

  void Show(const DippedTool& tool) const;
};

}  // namespace App::Tools
