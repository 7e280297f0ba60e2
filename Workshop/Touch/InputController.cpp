#include "Workshop/Touch/InputController.h"

#include <algorithm>

#include "App/Game/Touch/UnderFinger.h"
#include "Graphics/Camera.h"
#include "Input/Input.h"
#include "Painting/PaintableTexture.h"
#include "Physics/Physics.h"

namespace Workshop {

using namespace App::Game;

void InputController::Update() {
  for (const Touch& touch : Input::Current().Touches()) Handle(touch);
}

void InputController::Handle(const Touch& touch) {
  if (IsPositionOverPainting(touch.position)) mostRecentDrawingTouchPosition = touch.position;
  if (touch.phase == TouchPhase::Began && !(IsOverInterface(touch.position) && IsButtonSelected())) onTap();
  if (touch.phase == TouchPhase::Ended && !IsButtonSelected()) onRelease();
}

bool InputController::IsUserDrawing() const {
  return std::ranges::any_of(Input::Current().Touches(), [this](const Touch& touch) {
    return touch.phase == TouchPhase::Moved && IsPositionOverPainting(touch.position);
  });
}

bool InputController::IsPositionOverPainting(Vec2 screenPosition) const {
  return IsOverPainting(screenPosition);
}

bool InputController2D::IsPositionOverPainting(Vec2 screenPosition) const {
  const Camera* camera = Camera::Main();
  const Collider* hit = camera ? Physics::Current().FirstAt(camera->ToWorld(screenPosition)) : nullptr;
  return hit && hit->Object().GetComponent<PaintableTexture>();
}

}  // namespace Workshop
