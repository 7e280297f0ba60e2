#include "App/Painting/Progress/SaveAtRest.h"

#include <algorithm>

#include "Input/Input.h"

namespace App::Painting {
namespace {

bool IsAnyFingerLifted() {
  const Input& input = Input::Current();
  return std::ranges::any_of(input.Touches(), &Touch::IsOver) || input.Mouse()[MouseButton::Left].wasReleased;
}

}  // namespace

// A resting hand trembles.
bool SaveAtRest::IsAnyFingerAtWork() {
  constexpr float Trembling = 3;  // pixels
  const Input& input = Input::Current();
  bool isAtWork = input.Mouse()[MouseButton::Left].isDown;
  for (const Touch& touch : input.Touches()) {
    const bool isNews = touch.phase == TouchPhase::Began || touch.IsOver();
    if (!isNews && Distance(touch.position, _fingers[touch.fingerId]) < Trembling) continue;
    _fingers[touch.fingerId] = touch.position;
    isAtWork = true;
  }
  return isAtWork;
}

// Once in each rest: a save that fails is not tried frame by frame.
void SaveAtRest::Tick() {
  const double now = Time::Now();
  if (IsAnyFingerAtWork()) {
    _restsSince = now;
    _isSavedInRest = false;
  }
  if (IsAnyFingerLifted() && now - _savedAt >= LongestUnsaved) return SaveNewPaint();
  if (_isSavedInRest || now - _restsSince < Rest) return;
  _isSavedInRest = true;
  SaveNewPaint();
}

void SaveAtRest::SaveNewPaint() {
  if (!HasNewPaint()) return;
  _savedAt = Time::Now();
  SaveProgressAsync().Forget();
}

}  // namespace App::Painting
