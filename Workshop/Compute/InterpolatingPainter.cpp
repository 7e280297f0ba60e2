#include "Workshop/Compute/InterpolatingPainter.h"

#include <algorithm>
#include <cmath>

namespace Workshop {

using namespace Engine;

void InterpolatingPainter::AddStrokePoint(PaintableTexture& canvas, Vec2 uv, PaintCommand tip, float pressure,
                                          int seed, Vec2 objectScale) {
  const auto isOfCanvas = [&](const LastPoint& point) { return point.canvas.Get() == &canvas; };
  const auto last = std::ranges::find_if(_lastPoints, isOfCanvas);
  const bool goesOn = last != _lastPoints.end();
  const Vec2 start = goesOn ? last->uv : uv;
  if (goesOn) _lastPoints.erase(last);
  if (pressure <= 0) return;
  _lastPoints.push_back({canvas, uv});
  if (!goesOn) return;
  Modifiers().Apply(tip, pressure, false, seed);
  PaintLine(canvas, start, uv, tip, objectScale);
}

void InterpolatingPainter::PaintLine(PaintableTexture& canvas, Vec2 uvStart, Vec2 uvEnd,
                                     const PaintCommand& tip, Vec2 objectScale) {
  const float length = Distance(uvStart, uvEnd);
  if (length <= 0 || tip.radius <= 0) return;
  const int steps = std::max(1, int(std::ceil(length / (tip.radius / 2))));
  for (int i = 0; i <= steps; ++i)
    AddPointToBatch(canvas, Lerp(uvStart, uvEnd, float(i) / float(steps)), tip.radius, tip.opacity, tip.color,
                    tip.angle, objectScale);
}

}  // namespace Workshop
