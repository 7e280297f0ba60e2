#include "App/Tools/Brushes/PrintedLines.h"

#include <algorithm>

namespace App::Tools {
namespace {

using namespace Engine;

// A picture's alpha, by places of the world.
class Cover {
 public:
  Cover(const Texture& texture, const Rect& part, const Affine& worldToUV)
      : _pixels(texture.Read(int(part.x), int(part.y), int(part.width), int(part.height))),
        _toPixels(Affine{part.width, 0, 0, part.height, 0, 0} * worldToUV) {}

  int At(Vec2 place) const {
    const Vec2 pixel = _toPixels.Point(place);
    if (!Rect{0, 0, float(_pixels.width), float(_pixels.height)}.Contains(pixel)) return 0;
    return _pixels.Row(int(pixel.y))[4 * int(pixel.x) + 3];
  }

 private:
  Image _pixels;
  Affine _toPixels;
};

Cover CoverOf(const SpriteRenderer& picture) {
  const Rect world = picture.Bounds();
  const Affine toUV{1 / world.width, 0, 0, 1 / world.height, -world.x / world.width, -world.y / world.height};
  return {*picture.GetSprite()->GetTexture(), picture.GetSprite()->Part(), toUV};
}

template <class CoverAt>
void Add(const CoverAt& coverAt, const Texture& surface, const Affine& toWorld, Bytes& lines) {
  auto line = lines.begin();
  for (int y = 0; y < surface.Height(); ++y)
    for (int x = 0; x < surface.Width(); ++x, ++line) {
      const Vec2 place = toWorld.Point({float(x) + 0.5f, float(y) + 0.5f});
      *line = std::max(*line, std::uint8_t(coverAt(place)));
    }
}

}  // namespace

Bytes FindPrintedLines(const Texture& surface, const Affine& toWorld, const SpriteRenderer* picture,
                       const PaintMask* mask) {
  Bytes lines(std::size_t(surface.Area().Size()));
  if (picture) {
    const Cover ink = CoverOf(*picture);
    Add([&](Vec2 place) { return ink.At(place); }, surface, toWorld, lines);
  }
  if (mask && mask->texture) {
    const Cover open(*mask->texture, mask->texture->Area().ToRect(), mask->WorldToUV().value());
    Add([&](Vec2 place) { return 255 - open.At(place); }, surface, toWorld, lines);
  }
  return lines;
}

}  // namespace App::Tools
