#include "App/Modes/StarsDrawing/Game/Lines/ErasableLine.h"

#include <limits>

namespace App::StarsDrawing {

bool ErasableLine::EraseSegment(int segment) {
  if (_isMarked[std::size_t(segment)]) return false;
  _isMarked[std::size_t(segment)] = true;
  ++_markedSegmentsCount;
  if (SegmentCount() == 2 && _markedSegmentsCount == 1) _markedSegmentsCount = 2;
  return true;
}

void FindClosestPointIndexes(const std::vector<Vec2>& points, const std::vector<Vec2>& positions,
                             std::vector<ClosestPoint>& closest) {
  closest.assign(positions.size(), {-1, std::numeric_limits<float>::max()});
  for (std::size_t i = 0; i < positions.size(); ++i)
    for (std::size_t point = 0; point < points.size(); ++point) {
      const float distance = (points[point] - positions[i]).SquaredLength();
      if (distance < closest[i].squaredDistance) closest[i] = {int(point), distance};
    }
}

}  // namespace App::StarsDrawing
