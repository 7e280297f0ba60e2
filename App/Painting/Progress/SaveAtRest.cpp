#include "App/Painting/Progress/SaveAtRest.h"

#include "Core/Time.h"
#include "Input/Input.h"

namespace App::Painting {
namespace {

bool IsAnyFingerDown() {
  const Input& input = Input::Current();
  return !input.Touches().empty() || input.Mouse()[MouseButton::Left].isDown;
}

}  // namespace

// Once in each rest: a save that fails is not tried frame by frame.
void SaveAtRest::Tick() {
  if (IsAnyFingerDown()) {
    _restsSince = Time::Now();
    _isSavedInRest = false;
  }
  if (_isSavedInRest || Time::Now() - _restsSince < Rest) return;
  _isSavedInRest = true;
  if (HasNewPaint()) SaveRested().Forget();
}

}  // namespace App::Painting
