#pragma once
#include <array>

#include "Async/Task.h"
#include "Core/Curve.h"
#include "Workshop/Bench.h"

namespace Workshop {

// From the first point to the last one; the two between pull the way to them.
struct BezierPath {
  std::array<Vec2, 4> points;
  Vec2 At(float t) const;  // beyond 1 it goes on
};

// Moves its object along all paths, one after the other, for as long as it is enabled.
class MovableObject : public Component {
 public:
  std::vector<BezierPath> bezierPaths;
  float pauseBetweenPaths = 0;
  Curve speedCurve = Curve::Constant(1);  // over the length of the moment's frame
  float speed = 0.01f;                    // of a path, in each fixed step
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
