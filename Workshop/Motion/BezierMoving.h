#pragma once
#include <array>

#include "Async/Task.h"
#include "Core/Curve.h"
#include "Workshop/Bench.h"

namespace Workshop {

// A curve from the first point to the last one. The two between pull it towards them.
struct BezierPath {
  std::array<Vec2, 4> points;
  Vec2 At(float t) const;  // beyond 1 it goes on
};

// Moves its object along all paths, one after the other, for as long as it is enabled.
class MovableObject : public Component {
 public:
  std::vector<BezierPath> bezierPaths;
  float pauseBetweenPaths = 0;
  Curve speedCurve = Curve::Constant(1);  // a factor, by the length of the frame in seconds
  float speed = 0.01f;                    // the share of a path that each fixed step covers
  float zRotation = 0;                    // added to the direction, in which the object's top points

  void OnEnabled() override { Move(_route.Restart()).Forget(); }
  void OnDisabled() override { _route.Cancel(); }

 private:
  Task<> Move(CancellationToken token);
  void Step(Vec2 to);

  CancellationSource _route;
};

void BuildPaths(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
