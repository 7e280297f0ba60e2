#pragma once
#include <vector>

#include "Core/Random.h"
#include "Graphics/Sprite.h"

namespace App::PixelDrawing {

using namespace Engine;

// A sign for a colour.
struct PixelDrawingPaletteImage {
  Shared<Sprite> paletteSprite;  // hollow: white lines
  Shared<Sprite> cellSprite;     // filled: white within grey lines
};

// A hollow sign's colour, so that it can be seen on white and on a button.
Color SignOnWhite(Color color);
Color SignOnButton(Color button);

// The signs, so different that a child tells them apart.
struct PixelDrawingPaletteData {
  std::vector<PixelDrawingPaletteImage> images;

  PixelDrawingPaletteData();
  const PixelDrawingPaletteImage& GetPaletteImage(int index) const;
  // So many different signs, drawn by lot. Fails when there are fewer.
  std::vector<PixelDrawingPaletteImage> Draw(std::size_t count, Random& random) const;
};

}  // namespace App::PixelDrawing
