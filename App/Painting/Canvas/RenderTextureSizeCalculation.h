#pragma once
#include "App/Painting/Canvas/PaintablesController.h"
#include "App/Painting/Canvas/StoredCanvasSize.h"

namespace App::Painting {

// How many pixels a canvas gets: those of the mode's last save, unless the screen is wider now. Then a part
// of the screen's. A page keeps its own proportions and gets as many, as wide as they are high.
struct RenderTextureSizeCalculation {
  static void CorrectPaintableTextureSize(const PaintableList& paintables, TextureScalerToFullScreen* scaler,
                                          const StoredCanvasSize& sizeProvider);
  static CanvasSize GetValueFromSave(const StoredCanvasSize& sizeProvider);
  static CanvasSize GetValueOfPage(float aspect, const StoredCanvasSize& sizeProvider);
  static CanvasSize CalculateValue();
  static void ApplyTextureSize(const PaintableList& paintables, TextureScalerToFullScreen* scaler,
                               CanvasSize size);
};

}  // namespace App::Painting
