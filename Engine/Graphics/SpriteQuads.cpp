#include "Graphics/SpriteQuads.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace Engine {
namespace {

// Where the area is cut, and the same places in the texture.
struct Cuts {
  std::array<float, 4> place, uv;
};

// Borders that don't fit shrink together.
Cuts CutsAlong(float start, float length, float uvStart, float uvLength, float pixels, float first,
               float last, float pixelsPerUnit) {
  const float borders = (first + last) / pixelsPerUnit;
  const float shrink = borders > length ? length / borders : 1;
  return {{start, start + first / pixelsPerUnit * shrink, start + length - last / pixelsPerUnit * shrink,
           start + length},
          {uvStart, uvStart + uvLength * first / pixels, uvStart + uvLength * (pixels - last) / pixels,
           uvStart + uvLength}};
}

}  // namespace

void AddSlicedQuads(const Sprite& sprite, const Rect& area, float pixelsPerUnit, const Affine& place,
                    Color color, std::vector<Quad>& quads) {
  const Rect uv = sprite.UV();
  const Vec2 pixels = sprite.PixelSize();
  const auto& border = sprite.Border();
  const Cuts x =
      CutsAlong(area.x, area.width, uv.x, uv.width, pixels.x, border.left, border.right, pixelsPerUnit);
  const Cuts y =
      CutsAlong(area.y, area.height, uv.y, uv.height, pixels.y, border.bottom, border.top, pixelsPerUnit);
  for (std::size_t row = 0; row < 3; ++row)
    for (std::size_t column = 0; column < 3; ++column) {
      const Rect piece =
          Rect::FromCorners({x.place[column], y.place[row]}, {x.place[column + 1], y.place[row + 1]});
      if (piece.width <= 0 || piece.height <= 0) continue;
      const Rect part = Rect::FromCorners({x.uv[column], y.uv[row]}, {x.uv[column + 1], y.uv[row + 1]});
      quads.push_back(MakeQuad(place, piece, part, color));
    }
}

void AddTiledQuads(const Sprite& sprite, const Rect& area, float pixelsPerUnit, const Affine& place,
                   Color color, std::vector<Quad>& quads) {
  const Rect uv = sprite.UV();
  const Vec2 tile = sprite.PixelSize() / pixelsPerUnit;
  if (!(tile.x > 0 && tile.y > 0)) return;
  // A tiny tile on a huge area must not become millions of pieces.
  const int columns = int(std::min(std::ceil(area.width / tile.x - 1e-4f), 1000.0f));
  const int rows = int(std::min(std::ceil(area.height / tile.y - 1e-4f), 1000.0f));
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const Vec2 start{area.x + float(column) * tile.x, area.y + float(row) * tile.y};
      const Vec2 size{std::min(tile.x, area.Max().x - start.x), std::min(tile.y, area.Max().y - start.y)};
      const Rect part{uv.x, uv.y, uv.width * size.x / tile.x, uv.height * size.y / tile.y};
      quads.push_back(MakeQuad(place, {start.x, start.y, size.x, size.y}, part, color));
    }
}

}  // namespace Engine
