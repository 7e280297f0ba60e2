#pragma once
#include "App/Modes/PixelDrawing/Game/Board/PixelDrawingPaletteData.h"

namespace App::PixelDrawing {

// All that tiles look like in one texture, as small as the tiles are on the screen: so they are drawn in one
// call, and sharp.
class TileAtlas {
 public:
  enum Part { Square, Backlight, FirstSign };

  TileAtlas() = default;
  TileAtlas(const std::vector<PixelDrawingPaletteImage>& signs, int pixelsPerTile);

  const Texture* GetTexture() const { return _texture.Get(); }
  Rect PartOf(int part) const;  // of uv
  Rect HollowSign(int number) const { return PartOf(FirstSign + 2 * number); }
  Rect FilledSign(int number) const { return PartOf(FirstSign + 2 * number + 1); }

 private:
  void Add(const Sprite& sprite, int part);

  int _side = 0, _parts = 0;  // pixels of a part
  Shared<Texture> _texture;
};

// The mean of the pixels that fall together.
Image Shrink(const Image& image, int side);

}  // namespace App::PixelDrawing
