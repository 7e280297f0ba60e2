#include "App/SingleTouch/RecentTouchOnlyInput.h"

#include <algorithm>

namespace App::SingleTouch {

const Touch* RecentTouchOnlyInput::GetTouchByFingerId(int fingerId) const {
  const auto& touches = Touches();
  const auto found = std::ranges::find(touches, fingerId, &Touch::fingerId);
  return found == touches.end() ? nullptr : &*found;
}

std::vector<RaycastHit> RecentTouchOnlyInput::HitsAt(const Touch& touch) const {
  std::vector<RaycastHit> hits;
  Object().Get<EventSystem>().RaycastAll(touch.position, hits);
  return hits;
}

void RecentTouchOnlyInput::ProcessTouches() {
  for (const Touch& touch : Touches()) {
    if (touch.phase != TouchPhase::Began || !TakesFocus(touch)) continue;
    TouchCancel(touch);
    if (!_cancelTouchIfNextInteractable) return;
  }
}

bool RecentTouchOnlyInput::TakesFocus(const Touch& touch) const {
  return IsFocusFree() || !_cancelTouchIfNextInteractable || IsTouchOnRaycast(touch);
}

bool RecentTouchOnlyInput::IsFocusFree() const {
  const Touch* focused = MostRecentTouch();
  return !focused || focused->IsOver();
}

void RecentTouchOnlyInput::TouchCancel(const Touch& touch) {
  if (const Touch* previous = MostRecentTouch()) OnTouchCancel(*previous);
  _mostRecentTouchFingerId = touch.fingerId;
}

bool RecentTouchWithExceptions::TakesFocus(const Touch& touch) const {
  return IsFocusFree() || (!IsTouchOnException(touch) && RecentTouchOnlyInput::TakesFocus(touch));
}

// What lies above such a shape, like an open board of tools, is none.
bool RecentTouchWithExceptions::IsTouchOnException(const Touch& touch) const {
  const std::vector<RaycastHit> hits = HitsAt(touch);
  return !hits.empty() && std::ranges::any_of(_exceptionColliders, [&](const Ref<Collider>& collider) {
    return collider && &collider->Object() == hits.front().object.Get();
  });
}

}  // namespace App::SingleTouch
