#include "Spline/Spline.h"

#include <string>

#include "Core/Failure.h"

namespace Engine {

Vec2 Cubic::At(float t) const {
  const float u = 1 - t;
  return points[0] * (u * u * u) + points[1] * (3 * u * u * t) + points[2] * (3 * u * t * t) +
         points[3] * (t * t * t);
}

SplinePoint& Spline::Change(int index) {
  ++version_;
  return points_.at(std::size_t(index));
}

void Spline::Clear() { SetPoints({}); }

void Spline::SetPoints(std::vector<SplinePoint> points) {
  ++version_;
  points_ = std::move(points);
}

void Spline::SetOpen(bool open) {
  if (open_ == open) return;
  ++version_;
  open_ = open;
}

Cubic Spline::Stretch(int index) const {
  const auto& from = (*this)[index];
  const auto& to = (*this)[(index + 1) % Count()];
  const Vec2 leaving = from.mode == TangentMode::Linear ? Vec2{} : from.rightTangent;
  const Vec2 arriving = to.mode == TangentMode::Linear ? Vec2{} : to.leftTangent;
  return {{from.position, from.position + leaving, to.position + arriving, to.position}};
}

Tangents SmoothTangents(Vec2 point, Vec2 previous, Vec2 next, float scale) {
  const Vec2 direction = (next - previous).Normalized() * scale;
  return {-direction * Distance(point, previous), direction * Distance(point, next)};
}

}  // namespace Engine
