#include "App/Modes/DotToDot/Game/Touch/DotToDotPointService.h"

#include <algorithm>

namespace App::DotToDot {

DotPoint* DotToDotPointService::FindNearestDot(Vec2 world) const {
  DotPoint* nearest = nullptr;
  if (!_picture.picture) return nearest;
  for (const Ref<DotPoint>& dot : _picture.picture->Dots()) {
    if (!dot->Object().IsActive() || !dot->collider->Contains(world)) continue;
    if (!nearest || Distance(dot->Center(), world) < Distance(nearest->Center(), world)) nearest = dot.Get();
  }
  return nearest;
}

std::optional<Vec2> FindPassage(const DotPoint& dot, Vec2 from, Vec2 to) {
  const Vec2 way = to - from;
  const float length = way.SquaredLength();
  const float share = length > 0 ? Clamp01((dot.Center() - from).Dot(way) / length) : 1;
  const Vec2 nearest = Lerp(from, to, share);
  constexpr float LeastReach = 0.65f;  // units
  if (Distance(dot.Center(), nearest) > std::max(LeastReach, dot.SeenRadius())) return std::nullopt;
  return nearest;
}

}  // namespace App::DotToDot
