#pragma once
#include <vector>

#include "Core/Maths.h"

namespace App::StarsDrawing {

using namespace Engine;

// A piece of the line that the child follows, from one corner to the next. Each of its segments belongs to a
// star.
class ErasableLine {
 public:
  ErasableLine(std::vector<Vec2> points, std::vector<int> initialSegmentIndexes)
      : _points(std::move(points)),
        _initialSegmentIndexes(std::move(initialSegmentIndexes)),
        _isMarked(SegmentCount()) {}

  const std::vector<Vec2>& Points() const { return _points; }
  int SegmentCount() const { return int(_points.size()) - 1; }
  int MarkedSegmentsCount() const { return _markedSegmentsCount; }

  // The last point has no segment of its own: it belongs to the one before it.
  int SegmentAt(int point) const { return std::min(point, SegmentCount() - 1); }
  int StarOf(int segment) const { return _initialSegmentIndexes[std::size_t(segment)]; }
  // False when it was erased before. A line of two segments is done with the first: fingers are wide.
  bool EraseSegment(int segment);

 private:
  std::vector<Vec2> _points;
  std::vector<int> _initialSegmentIndexes;  // the star of the segment that starts at each point
  std::vector<bool> _isMarked;
  int _markedSegmentsCount = 0;
};

// The point of a line that is nearest to a position.
struct ClosestPoint {
  int index = -1;  // -1: the line has no points
  float squaredDistance = 0;
};
void FindClosestPointIndexes(const std::vector<Vec2>& points, const std::vector<Vec2>& positions,
                             std::vector<ClosestPoint>& closest);

}  // namespace App::StarsDrawing
