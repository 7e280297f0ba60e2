#include "App/SingleTouch/RecentTouchOnlyInput.h"

#include <algorithm>

namespace App::SingleTouch {

const Touch* RecentTouchOnlyInput::GetTouchByFingerId(int fingerId) const {
  const auto& touches = Touches();
  const auto found = std::ranges::find(touches, fingerId, &Touch::fingerId);
  return found == touches.end() ? nullptr : &*found;
}

bool RecentTouchOnlyInput::IsTouchOnRaycast(const Touch& touch) const {
  std::vector<RaycastHit> hits;
  Object().Get<EventSystem>().RaycastAll(touch.position, hits);
  return !hits.empty();
}

void RecentTouchOnlyInput::ProcessTouches() {
  for (const Touch& touch : Touches()) {
    if (touch.phase != TouchPhase::Began || !TakesFocus(touch)) continue;
    GiveFocus(touch);
    if (!cancelTouchIfNextInteractable) return;
  }
}

bool RecentTouchOnlyInput::TakesFocus(const Touch& touch) const {
  const Touch* focused = MostRecentTouch();
  const bool isFree = !focused || focused->IsOver();
  return isFree || !cancelTouchIfNextInteractable || IsTouchOnRaycast(touch);
}

void RecentTouchOnlyInput::GiveFocus(const Touch& touch) {
  if (const Touch* previous = MostRecentTouch()) onTouchCancel(*previous);
  _mostRecentTouchFingerId = touch.fingerId;
}

}  // namespace App::SingleTouch
