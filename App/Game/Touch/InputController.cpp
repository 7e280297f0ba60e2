#include "App/Game/Touch/InputController.h"

#include <algorithm>

#include "Graphics/Camera.h"
#include "Input/EventSystem.h"
#include "Input/Input.h"
#include "Painting/PaintableTexture.h"
#include "Physics/Physics.h"
#include "Scene/Layers.h"
#include "UI/Button.h"

namespace App::Game {
namespace {

bool IsPaintable(const Collider* collider) {
  return collider && collider->Object().GetComponent<PaintableTexture>();
}

bool IsSeenPaintable(Vec2 screenPosition) {
  const Camera* camera = Camera::Main();
  return camera && IsPaintable(Physics::Current().SeenAt(camera->ToWorld(screenPosition)));
}

}  // namespace

bool IsOverInterface(Vec2 screenPosition) {
  const EventSystem* events = EventSystem::Current();
  std::vector<RaycastHit> hits;
  if (events) events->RaycastAll(screenPosition, hits);
  return std::ranges::any_of(
      hits, [](const RaycastHit& hit) { return hit.object && hit.object->Layer() == Layer::UI; });
}

bool IsButtonSelected() {
  const EventSystem* events = EventSystem::Current();
  const SceneObject* selected = events ? events->Selected() : nullptr;
  return selected && selected->GetComponent<UI::Button>();
}

void InputController::Update() {
  for (const Touch& touch : Input::Current().Touches()) Handle(touch);
}

void InputController::Handle(const Touch& touch) {
  if (IsPositionOverPainting(touch.position)) MostRecentDrawingTouchPosition = touch.position;
  if (touch.phase == TouchPhase::Began && !(IsOverInterface(touch.position) && IsButtonSelected())) OnTap();
  if (touch.phase == TouchPhase::Ended && !IsButtonSelected()) OnRelease();
}

bool InputController::IsUserDrawing() const {
  return std::ranges::any_of(Input::Current().Touches(), [this](const Touch& touch) {
    return touch.phase == TouchPhase::Moved && IsPositionOverPainting(touch.position);
  });
}

bool InputController::IsPositionOverPainting(Vec2 screenPosition) const {
  return IsSeenPaintable(screenPosition);
}

bool InputController2D::IsPositionOverPainting(Vec2 screenPosition) const {
  const Camera* camera = Camera::Main();
  return camera && IsPaintable(Physics::Current().FirstAt(camera->ToWorld(screenPosition)));
}

}  // namespace App::Game
