#pragma once
#include "App/PaintingScreen/Picture/ColoringPicture.h"

namespace App::DotToDot {

// Over the picture, from the back to the front.
struct DotToDotLayers {
  static constexpr int Lines = PaintingScreen::ColoringPicture::LinesOrder + 10;
  static constexpr int Dots = Lines + 10;
  static constexpr int Sparks = Dots + 10;
  static constexpr int Star = Sparks + 10;
};

}  // namespace App::DotToDot
