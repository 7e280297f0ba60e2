#include "App/Modes/StarsDrawing/Game/Paths/SkeletonPath.h"

#include "Core/Log.h"

namespace App::StarsDrawing {

SkeletonPath::SkeletonPath(const SkeletonAnimation& skeleton, const std::string& pathName)
    : _skeleton(skeleton), _slot(skeleton.GetSkeleton().Data().slots.IndexOf(pathName)) {
  const Attachment* found = _slot < 0 ? nullptr : skeleton.GetSkeleton().FindAttachment(_slot, pathName);
  _pathAttachment = dynamic_cast<const PathAttachment*>(found);
  if (!_pathAttachment) Log::Error(skeleton.Object().Path() + " has no path \"" + pathName + "\"");
  UpdateWorldVertices();
}

void SkeletonPath::UpdateWorldVertices() {
  if (!_pathAttachment || !_skeleton) return;
  const Skeleton& skeleton = _skeleton->GetSkeleton();
  _pathAttachment->WorldVertices(skeleton, skeleton.Slots()[std::size_t(_slot)], _worldVertices);
  const Affine& toScene = _skeleton->Place().ToWorld();
  for (Vec2& vertex : _worldVertices) vertex = toScene.Point(vertex);
}

Cubic SkeletonPath::Curve(int index) const {
  const int anchor = 3 * index + 1;
  return {{Vertex(anchor), Vertex(anchor + 1), Vertex(anchor + 2), Vertex(anchor + 3)}};
}

Vec2 SkeletonPath::DirectionAt(PathPointMetadata place) const {
  const Cubic curve = Curve(place.curveIndex);
  return (curve.At(std::min(1.0f, place.t + Tolerance)) - curve.At(std::max(0.0f, place.t - Tolerance)))
      .Normalized();
}

TangentMode SkeletonPath::TangentModeOf(int anchor) const {
  if (!IsPathClosed() && (anchor == 0 || anchor + 1 == AnchorCount())) return TangentMode::Linear;
  const Vec2 place = Vertex(3 * anchor + 1);
  const Vec2 in = Vertex(3 * anchor) - place, out = Vertex(3 * anchor + 2) - place;
  if (in.Length() < Tolerance || out.Length() < Tolerance) return TangentMode::Linear;
  const bool isStraightOn = in.Normalized().Dot(out.Normalized()) + 1 < Tolerance;
  return isStraightOn ? TangentMode::Continuous : TangentMode::Linear;
}

}  // namespace App::StarsDrawing
