#include "Physics/Outline.h"

#include <limits>

namespace Engine {
namespace {

template <class Visit>
void ForEachEdge(const Outline& outline, Visit visit) {
  for (const auto& ring : outline.rings)
    for (std::size_t i = 0; i < ring.size(); ++i) visit(ring[i], ring[(i + 1) % ring.size()]);
}

float DistanceToSegment(Vec2 point, Vec2 a, Vec2 b) {
  const Vec2 along = b - a;
  const float squared = along.SquaredLength();
  const float t = squared > 0 ? Clamp01((point - a).Dot(along) / squared) : 0;
  return Distance(point, a + along * t);
}

}  // namespace

bool Outline::Contains(Vec2 point) const {
  bool inside = false;
  ForEachEdge(*this, [&](Vec2 a, Vec2 b) {
    if ((a.y > point.y) == (b.y > point.y)) return;
    if (point.x < a.x + (point.y - a.y) / (b.y - a.y) * (b.x - a.x)) inside = !inside;
  });
  return inside;
}

float Outline::DistanceToEdge(Vec2 point) const {
  float nearest = std::numeric_limits<float>::infinity();
  ForEachEdge(*this, [&](Vec2 a, Vec2 b) { nearest = std::min(nearest, DistanceToSegment(point, a, b)); });
  return nearest;
}

Rect Outline::Bounds() const {
  if (rings.empty() || rings[0].empty()) return {};
  Vec2 min = rings[0][0], max = min;
  ForEachEdge(*this, [&](Vec2 p, Vec2) {
    min = {std::min(min.x, p.x), std::min(min.y, p.y)};
    max = {std::max(max.x, p.x), std::max(max.y, p.y)};
  });
  return Rect::FromCorners(min, max);
}

Outline Outline::Through(const Affine& map) const {
  Outline mapped = *this;
  for (auto& ring : mapped.rings)
    for (Vec2& point : ring) point = map.Point(point);
  return mapped;
}

}  // namespace Engine
