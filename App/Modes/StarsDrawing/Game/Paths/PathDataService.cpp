#include "App/Modes/StarsDrawing/Game/Paths/PathDataService.h"

#include "App/Modes/StarsDrawing/Game/Paths/PathLengths.h"

namespace App::StarsDrawing {
namespace {

class PathPointsGenerator {
 public:
  PathPointsGenerator(const SpinePathProcessor& path, float spacing)
      : path_(path), lengths_(path), spacing_(spacing) {}

  PathGenerationData Generate() {
    data_.IsLooped = path_.IsPathClosed();
    AddPoint(0, path_.TangentModeOf(0));
    for (int anchor = 1; anchor < path_.AnchorCount(); ++anchor)
      if (path_.TangentModeOf(anchor) == TangentMode::Linear) AddSpan(lengths_.UpToAnchor(anchor));
    if (data_.IsLooped) CloseLoop();
    AddStars();
    return std::move(data_);
  }

 private:
  void AddPoint(float distance, TangentMode mode) {
    const Vec2 point = path_.PointAt(lengths_.PlaceAt(distance));
    if (!data_.Points.empty() && Distance(data_.Points.back(), point) <= SpinePathProcessor::Tolerance) {
      if (mode == TangentMode::Linear) data_.TangentModes.back() = mode;
      return;
    }
    data_.Points.push_back(point);
    data_.TangentModes.push_back(mode);
    distances_.push_back(distance);
  }

  void AddSpan(float end) {
    const float start = distances_.back();
    const int steps = std::max(1, int(std::nearbyint((end - start) / spacing_)));
    for (int step = 1; step < steps; ++step)
      AddPoint(Lerp(start, end, float(step) / float(steps)), TangentMode::Continuous);
    AddPoint(end, TangentMode::Linear);
  }

  // The last point would be the first one again.
  void CloseLoop() {
    AddSpan(lengths_.Total());
    if (data_.Points.size() < 2 ||
        Distance(data_.Points.front(), data_.Points.back()) > SpinePathProcessor::Tolerance)
      return;
    data_.Points.pop_back();
    data_.TangentModes.pop_back();
    distances_.pop_back();
  }

  void AddStars() {
    for (std::size_t i = 1; i < distances_.size(); ++i)
      data_.PointMetadata.push_back(lengths_.PlaceAt((distances_[i - 1] + distances_[i]) / 2));
    if (data_.IsLooped)
      data_.PointMetadata.push_back(lengths_.PlaceAt((distances_.back() + lengths_.Total()) / 2));
  }

  const SpinePathProcessor& path_;
  const PathLengths lengths_;
  const float spacing_;
  std::vector<float> distances_;  // of each point from the start
  PathGenerationData data_;
};

}  // namespace

PathGenerationData GeneratePathData(const SpinePathProcessor& path, float spacing) {
  if (path.AnchorCount() < 2) return {};
  return PathPointsGenerator(path, spacing).Generate();
}

}  // namespace App::StarsDrawing
