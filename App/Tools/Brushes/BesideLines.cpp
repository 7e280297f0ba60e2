#include "App/Tools/Brushes/BesideLines.h"

#include <algorithm>
#include <optional>

#include "Graphics/PixelArea.h"

namespace App::Tools {
namespace {

using namespace Engine;

// Pixels of the picture. A photograph of the page has fewer, and its lines' soft edges reach further.
constexpr float Reach = 40;
constexpr int Clearance = 3;

bool IsClearAround(const Image& lines, int x, int y) {
  constexpr int Faint = 16;
  for (int row = y - Clearance; row <= y + Clearance; ++row)
    for (int column = x - Clearance; column <= x + Clearance; ++column)
      if (lines.Row(row)[column * 4 + 3] > Faint) return false;
  return true;
}

std::optional<Vec2> NearestClear(const Image& lines, Vec2 from) {
  std::optional<Vec2> nearest;
  for (int y = Clearance; y < lines.height - Clearance; ++y)
    for (int x = Clearance; x < lines.width - Clearance; ++x) {
      const Vec2 here{float(x) + 0.5f, float(y) + 0.5f};
      const bool isNearer = !nearest || (here - from).SquaredLength() < (*nearest - from).SquaredLength();
      if (isNearer && IsClearAround(lines, x, y)) nearest = here;
    }
  return nearest;
}

}  // namespace

Vec2 NearestBesideLines(const SpriteRenderer& lines, Vec2 place) {
  const Rect world = lines.Bounds(), part = lines.GetSprite()->Part();
  if (!world.Contains(place)) return place;
  const float pixelsPerUnit = part.width / world.width;
  const Vec2 pixel = part.Min() + (place - world.Min()) * pixelsPerUnit;
  const PixelArea near =
      PixelArea::Covering(Rect::Around(pixel, {2 * Reach, 2 * Reach})).CutTo(PixelArea::Covering(part));
  const Image seen =
      lines.GetSprite()->GetTexture()->Read(near.left, near.bottom, near.Width(), near.Height());
  const Vec2 from = pixel - near.ToRect().Min();
  return place + (NearestClear(seen, from).value_or(from) - from) / pixelsPerUnit;
}

}  // namespace App::Tools
