#pragma once
#include <vector>

#include "Core/Random.h"
#include "Graphics/Sprite.h"

namespace App::PixelDrawing {

using namespace Engine;

// A sign for a colour. White parts take the colour, grey ones a darker shade of it.
struct PixelDrawingPaletteImage {
  Shared<Sprite> PalletSprite;  // hollow
  Shared<Sprite> CellSprite;    // filled
};

// The signs, so different that a child tells them apart.
struct PixelDrawingPaletteData {
  std::vector<PixelDrawingPaletteImage> Images;

  PixelDrawingPaletteData();
  const PixelDrawingPaletteImage& GetPaletteImage(int index) const;
  // Each another one. A failure when there are fewer.
  std::vector<PixelDrawingPaletteImage> Draw(std::size_t count, Random& random) const;
};

}  // namespace App::PixelDrawing
