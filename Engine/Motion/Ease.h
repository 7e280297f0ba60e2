#pragma once
#include <functional>

#include "Core/Curve.h"

namespace Engine {

using EaseFunction = std::function<float(float)>;

// From 0 to 1 in time and value; some overshoot in between.
namespace Ease {
float Linear(float t);
float InSine(float t);
float OutSine(float t);
float InOutSine(float t);
float InQuad(float t);
float OutQuad(float t);  // what a tween has unless it's told otherwise
float InOutQuad(float t);
float InCubic(float t);
float OutCubic(float t);
float InOutCubic(float t);
float InBack(float t);
float OutBack(float t);

EaseFunction OutBackBy(float overshoot);
}  // namespace Ease

}  // namespace Engine
