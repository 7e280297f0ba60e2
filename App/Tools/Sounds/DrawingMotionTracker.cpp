#include "App/Tools/Sounds/DrawingMotionTracker.h"

#include "Core/Time.h"
#include "Graphics/Screen.h"
#include "Input/Input.h"

namespace App::Tools {

using namespace Engine;

void DrawingMotionTracker::Tick() {
  const Vec2 position = Input::Current().Mouse().position;
  _speed = SpeedTo(position);
  _lastPosition = position;
}

float DrawingMotionTracker::SpeedTo(Vec2 position) const {
  if (_lastPosition.SquaredLength() < 1e-10f || Time::Delta() <= 0) return 0;
  const float dpi = Screen::Current().Dpi() > 0 ? Screen::Current().Dpi() : FallbackDpi;
  return Clamp01(Distance(_lastPosition, position) / dpi / Time::Delta() / MaxExpectedPhysicalSpeed);
}

void DrawingMotionTracker::Reset() {
  _speed = 0;
  _lastPosition = {};
}

}  // namespace App::Tools
