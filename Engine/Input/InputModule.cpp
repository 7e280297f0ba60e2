#include "Input/InputModule.h"

#include <algorithm>

#include "Core/Time.h"
#include "Input/EventSystem.h"
#include "Input/Send.h"

namespace Engine {

EventSystem& InputModule::Events() const { return Object().Get<EventSystem>(); }

InputSource& InputModule::Source() {
  if (!source_) source_ = Object().GetComponent<InputSource>();
  if (!source_) source_ = Object().AddComponent<InputSource>();
  return *source_;
}

PointerEvent* InputModule::FindPointer(int pointerId) {
  const auto found = pointers_.find(pointerId);
  return found == pointers_.end() ? nullptr : found->second.get();
}

bool InputModule::IsPointerOverObject() const {
  return std::ranges::any_of(pointers_,
                             [](const auto& pointer) { return bool(pointer.second->enterObject); });
}

PointerEvent& InputModule::PointerFor(int pointerId) {
  auto& event = pointers_[pointerId];
  if (!event) {
    event = std::make_unique<PointerEvent>();
    event->pointerId = pointerId;
  }
  return *event;
}

PointerEvent& InputModule::PointerFor(const Touch& touch, bool& isPressed, bool& isReleased) {
  const bool isNew = !FindPointer(touch.fingerId);
  PointerEvent& event = PointerFor(touch.fingerId);
  isPressed = isNew || touch.phase == TouchPhase::Began;
  isReleased = touch.IsOver();
  if (isNew) {
    event.lastPressObject = lastTap_.lastPressObject;
    event.clickTime = lastTap_.clickTime;
    event.clickCount = lastTap_.clickCount;
  }
  if (isPressed) event.position = touch.position;
  Place(event, touch.position);
  return event;
}

void InputModule::RemovePointer(const PointerEvent& event) {
  lastTap_ = event;
  pointers_.erase(event.pointerId);
}

std::array<InputModule::MousePointer, 3> InputModule::MousePointers() {
  const MouseState& mouse = Source().Mouse();
  PointerEvent& left = PointerFor(PointerEvent::MouseId);
  Place(left, mouse.position);
  left.scrollDelta = mouse.scroll;
  const auto follow = [&](int id) -> PointerEvent& {
    PointerEvent& event = PointerFor(id);
    event.position = left.position;
    event.delta = left.delta;
    event.scrollDelta = left.scrollDelta;
    event.currentRaycast = left.currentRaycast;
    return event;
  };
  return {{{left, mouse[MouseButton::Left]},
           {follow(PointerEvent::MouseId - 1), mouse[MouseButton::Right]},
           {follow(PointerEvent::MouseId - 2), mouse[MouseButton::Middle]}}};
}

void InputModule::Place(PointerEvent& event, Vec2 position) {
  event.isUsed = false;
  event.delta = position - event.position;
  event.position = position;
  Events().RaycastAll(position, hits_);
  event.currentRaycast = hits_.empty() ? RaycastHit{} : hits_.front();
}

void InputModule::DeselectIfChanged(SceneObject* pressed) {
  if (NearestHandler<ISelectHandler>(pressed) != Events().Selected()) Events().Select(nullptr);
}

void InputModule::ClearSelection() {
  auto pointers = std::exchange(pointers_, {});
  for (auto& [id, event] : pointers) {
    EnterAndExit(*event, nullptr);
    dropped_.push_back(std::move(event));
  }
  Events().Select(nullptr);
}

void InputModule::EnterAndExit(PointerEvent& event, SceneObject* newObject) {
  if (event.enterObject.Get() == newObject && newObject) return;
  event.enterObject = newObject;
  const auto isUnderPointer = [&](const Ref<SceneObject>& object) {
    const SceneObject* above = newObject;
    while (above && above != object.Get()) above = above->Parent();
    return object && above;
  };
  const auto hovered = std::exchange(event.hovered, {});
  for (const Ref<SceneObject>& object : hovered)
    isUnderPointer(object) ? event.hovered.push_back(object)
                           : void(Send(object, &IPointerExitHandler::OnPointerExit, event));
  std::vector<Ref<SceneObject>> entered;
  for (SceneObject* object = newObject; object; object = object->Parent()) {
    if (std::ranges::find(event.hovered, Ref(object)) != event.hovered.end()) break;
    entered.push_back(*object);
  }
  event.hovered.insert(event.hovered.begin(), entered.begin(), entered.end());
  for (const Ref<SceneObject>& object : entered) Send(object, &IPointerEnterHandler::OnPointerEnter, event);
}

}  // namespace Engine
