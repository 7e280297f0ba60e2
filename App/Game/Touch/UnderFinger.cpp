#include "App/Game/Touch/UnderFinger.h"

#include "Graphics/Camera.h"
#include "Input/EventSystem.h"
#include "Input/OverLayers.h"
#include "Painting/PaintableTexture.h"
#include "Physics/Physics.h"
#include "Scene/Layers.h"
#include "UI/Button.h"

namespace App::Game {

bool IsOverInterface(Vec2 screenPosition) { return IsOverLayers(screenPosition, Layer::MaskOf(Layer::UI)); }

bool IsTaken(Vec2 screenPosition) {
  return IsOverLayers(screenPosition, Layer::MaskOf(Layer::UI) | Layer::MaskOf(Layer::IgnoreRaycast));
}

bool IsOverPainting(Vec2 screenPosition) {
  const Camera* camera = Camera::Main();
  const Collider* seen = camera ? Physics::Current().SeenAt(camera->ToWorld(screenPosition)) : nullptr;
  return seen && seen->Object().GetComponent<PaintableTexture>();
}

bool IsButtonSelected() {
  const EventSystem* events = EventSystem::Current();
  const SceneObject* selected = events ? events->Selected() : nullptr;
  return selected && selected->GetComponent<UI::Button>();
}

}  // namespace App::Game
