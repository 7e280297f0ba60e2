#include "App/SingleTouch/RecentTouchOnlyInput.h"

#include <algorithm>

#include "Graphics/Camera.h"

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
    if (touch.phase != TouchPhase::Began) continue;
    if (!_cancelTouchIfNextInteractable) return TouchCancel(touch);
    if (IsTouchOnRaycast(touch)) TouchCancel(touch);
  }
}

void RecentTouchOnlyInput::TouchCancel(const Touch& touch) {
  if (const Touch* previous = MostRecentTouch()) OnTouchCancel(*previous);
  _mostRecentTouchFingerId = touch.fingerId;
}

void RecentTouchWithExceptions::ProcessTouches() {
  for (const Touch& touch : Touches())
    if (touch.phase == TouchPhase::Began && !IsTouchOnException(touch))
      RecentTouchOnlyInput::ProcessTouches();
}

bool RecentTouchWithExceptions::IsTouchOnException(const Touch& touch) const {
  const Camera* camera = Camera::Main();
  return camera && std::ranges::any_of(_exceptionColliders, [&](const Ref<Collider>& collider) {
           return collider && collider->Contains(camera->ToWorld(touch.position));
         });
}

}  // namespace App::SingleTouch
