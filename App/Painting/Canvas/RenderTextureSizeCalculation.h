#pragma once
#include "App/Painting/Canvas/PaintablesController.h"
#include "App/Painting/Canvas/StoredCanvasSize.h"

namespace App::Painting {

// How many pixels a canvas gets: those of the mode's last save, if its proportions still suit. Else the
// canvas gets a part of the screen's pixels. A page, which has its own proportions, then gets as many pixels
// in all.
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
