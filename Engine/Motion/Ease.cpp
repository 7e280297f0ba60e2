#include "Motion/Ease.h"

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

EaseFunction OutBackBy(float overshoot) {
  return [overshoot](float t) { return 1 - BackIn(1 - t, overshoot); };
}

}  // namespace Engine::Ease
