#pragma once
#include "App/Modes/StarsDrawing/Game/Paths/SkeletonPath.h"

namespace App::StarsDrawing {

// How far it is along a path to each place on it, in the pose that the path has when this is made.
class PathLengths {
 public:
  explicit PathLengths(const SkeletonPath& path);

  float UpToAnchor(int anchor) const { return _lengths[std::size_t(anchor * ChordsOfCurve)]; }
  float Total() const { return _lengths.back(); }
  PathPointMetadata PlaceAt(float distance) const;

 private:
  static constexpr int ChordsOfCurve = 30;

  std::vector<float> _lengths{0};  // up to the end of each chord
};

}  // namespace App::StarsDrawing
