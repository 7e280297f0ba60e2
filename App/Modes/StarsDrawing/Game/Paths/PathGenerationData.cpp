#include "App/Modes/StarsDrawing/Game/Paths/PathGenerationData.h"

#include "App/Modes/StarsDrawing/Game/Paths/PathLengths.h"

namespace App::StarsDrawing {
namespace {

class PathPointsGenerator {
 public:
  PathPointsGenerator(const SkeletonPath& path, float spacing)
      : _path(path), _lengths(path), _spacing(spacing) {}

  PathGenerationData Generate() {
    _data.isLooped = _path.IsPathClosed();
    AddPoint(0, _path.TangentModeOf(0));
    for (int anchor = 1; anchor < _path.AnchorCount(); ++anchor)
      if (_path.TangentModeOf(anchor) == TangentMode::Linear) AddSpan(_lengths.UpToAnchor(anchor));
    if (_data.isLooped) CloseLoop();
    AddStars();
    return std::move(_data);
  }

 private:
  void AddPoint(float distance, TangentMode mode) {
    const Vec2 point = _path.PointAt(_lengths.PlaceAt(distance));
    if (!_data.points.empty() && Distance(_data.points.back(), point) <= SkeletonPath::Tolerance) {
      if (mode == TangentMode::Linear) _data.tangentModes.back() = mode;
      return;
    }
    _data.points.push_back(point);
    _data.tangentModes.push_back(mode);
    _distances.push_back(distance);
  }

  void AddSpan(float end) {
    const float start = _distances.back();
    const int steps = std::max(1, int(std::nearbyint((end - start) / _spacing)));
    for (int step = 1; step < steps; ++step)
      AddPoint(Lerp(start, end, float(step) / float(steps)), TangentMode::Continuous);
    AddPoint(end, TangentMode::Linear);
  }

  // Leaves out the last point if it is the first one again.
  void CloseLoop() {
    AddSpan(_lengths.Total());
    if (_data.points.size() < 2 ||
        Distance(_data.points.front(), _data.points.back()) > SkeletonPath::Tolerance)
      return;
    _data.points.pop_back();
    _data.tangentModes.pop_back();
    _distances.pop_back();
  }

  void AddStars() {
    for (std::size_t i = 1; i < _distances.size(); ++i)
      _data.pointMetadata.push_back(_lengths.PlaceAt((_distances[i - 1] + _distances[i]) / 2));
    if (_data.isLooped)
      _data.pointMetadata.push_back(_lengths.PlaceAt((_distances.back() + _lengths.Total()) / 2));
  }

  const SkeletonPath& _path;
  const PathLengths _lengths;
  const float _spacing;
  std::vector<float> _distances;  // of each point from the start
  PathGenerationData _data;
};

}  // namespace

PathGenerationData GeneratePathData(const SkeletonPath& path, float spacing) {
  if (path.AnchorCount() < 2) return {};
  return PathPointsGenerator(path, spacing).Generate();
}

}  // namespace App::StarsDrawing
