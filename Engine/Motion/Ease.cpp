#include "Motion/Ease.h"

#include <array>
#include <cmath>

namespace Engine::Ease {
namespace {

constexpr float Overshoot = 1.70158f;

float BackIn(float t, float overshoot) { return t * t * ((overshoot + 1) * t - overshoot); }

template <class In>
float Out(float t, In in) {
  return 1 - in(1 - t);
}
template <class In>
float InOut(float t, In in) {
  return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

}  // namespace

float Linear(float t) { return t; }
float InSine(float t) { return 1 - std::cos(t * Pi / 2); }
float OutSine(float t) { return std::sin(t * Pi / 2); }
float InOutSine(float t) { return (1 - std::cos(t * Pi)) / 2; }
float InQuad(float t) { return t * t; }
float OutQuad(float t) { return Out(t, InQuad); }
float InOutQuad(float t) { return InOut(t, InQuad); }
float InCubic(float t) { return t * t * t; }
float OutCubic(float t) { return Out(t, InCubic); }
float InOutCubic(float t) { return InOut(t, InCubic); }
float InBack(float t) { return BackIn(t, Overshoot); }
float OutBack(float t) { return Out(t, InBack); }
float InOutBack(float t) {
  return InOut(t, [](float u) { return BackIn(u, Overshoot * 1.525f); });
}

float OutBounce(float t) {
  constexpr float strength = 7.5625f, width = 2.75f;
  if (t < 1 / width) return strength * t * t;
  for (const auto& [end, middle, floor] : {std::array{2.0f, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}}) {
    const float u = t - middle / width;
    if (t < end / width) return strength * u * u + floor;
  }
  const float u = t - 2.625f / width;
  return strength * u * u + 0.984375f;
}

float OutElastic(float t) {
  if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
  return std::pow(2.0f, -10 * t) * std::sin((t - 0.075f) * 2 * Pi / 0.3f) + 1;
}

EaseFunction InBackBy(float overshoot) {
  return [overshoot](float t) { return BackIn(t, overshoot); };
}
EaseFunction OutBackBy(float overshoot) {
  return [overshoot](float t) { return 1 - BackIn(1 - t, overshoot); };
}
EaseFunction Along(Curve curve) {
  return [curve = std::move(curve)](float t) { return curve.At(t); };
}

}  // namespace Engine::Ease
