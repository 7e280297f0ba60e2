#include "Workshop/Motion/BezierMoving.h"

#include <cmath>
#include <numbers>

#include "Async/Waits.h"
#include "Core/Time.h"

namespace Workshop {

Vec2 BezierPath::At(float t) const {
  const float left = 1 - t;
  return points[0] * (left * left * left) + points[1] * (3 * left * left * t) +
         points[2] * (3 * left * t * t) + points[3] * (t * t * t);
}

Task<> MovableObject::Move(CancellationToken token) {
  while (!bezierPaths.empty()) {
    for (const BezierPath& path : std::vector(bezierPaths)) {
      for (float t = 0; t < 1;) {
        co_await NextFixedStep(token);
        t += speed * speedCurve.At(Time::Delta());
        Step(path.At(t));
      }
      co_await Delay(pauseBetweenPaths, token);
    }
  }
}

void MovableObject::Step(Vec2 to) {
  const Vec2 way = to - Place().LocalPosition().XY();
  const float direction = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
  if (way != Vec2{}) Place().SetLocalRotation(direction - 90 + zRotation);
  Place().SetLocalPosition(Vec3(to, 0));
}

namespace {

void DrawDotted(UI::Canvas& canvas, const BezierPath& path) {
  constexpr int Dots = 40;
  for (int i = 0; i <= Dots; ++i)
    UI::AddImage(canvas, "Dot")
        .Color(Ink.WithAlpha(0.4f))
        .Round(7)
        .Size(14, 14)
        .At(path.At(float(i) / Dots))
        .Untouchable();
}

}  // namespace

void BuildPaths(SceneObject&, UI::Canvas& canvas) {
  const std::vector<BezierPath> paths{{{{{-700, -300}, {-300, 500}, {300, 500}, {700, -300}}}},
                                      {{{{700, -300}, {300, -500}, {-300, 100}, {-700, -300}}}}};
  for (const BezierPath& path : paths) DrawDotted(canvas, path);
  auto& rocket = UI::AddImage(canvas, "Mover", "UI/ButtonNext").Object().AddComponent<MovableObject>();
  rocket.zRotation = 90;
  rocket.pauseBetweenPaths = 0.5f;
  rocket.bezierPaths = paths;
}

}  // namespace Workshop
