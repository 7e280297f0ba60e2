#include "Support/VisibleObjects.h"

#include <algorithm>

#include "Graphics/Camera.h"
#include "Graphics/Renderer.h"
#include "Graphics/Screen.h"
#include "Input/EventSystem.h"
#include "Input/Handlers.h"
#include "Input/Input.h"
#include "Physics/Collider.h"
#include "Scene/Scenes.h"
#include "UI/UI.h"

using namespace Engine;

namespace Play {
namespace {

// Whether its groups make it so transparent that nobody sees it.
bool IsFaded(const SceneObject& object) {
  float alpha = 1;
  for (const SceneObject* at = &object; at; at = at->Parent())
    if (const auto* group = at->GetComponent<UI::CanvasGroup>()) alpha *= group->alpha;
  return alpha < 0.05f;
}

std::optional<Rect> PlaceOnScreen(const SceneObject& object) {
  if (const UI::Canvas* canvas = UI::CanvasOf(object)) {
    const auto* graphic = object.GetComponent<UI::Graphic>();
    const auto* box = object.GetComponent<UI::RectTransform>();
    if (!graphic || !graphic->IsActive() || !box || IsFaded(object)) return std::nullopt;
    const Rect bounds = box->WorldBounds();
    return Rect::FromCorners(canvas->ToScreen(bounds.Min()), canvas->ToScreen(bounds.Max()));
  }
  const Camera* camera = Camera::Main();
  if (!camera) return std::nullopt;
  std::optional<Rect> bounds;
  if (const auto* renderer = object.GetComponent<Renderer>(); renderer && renderer->IsActive())
    bounds = renderer->Bounds();
  else if (const auto* collider = object.GetComponent<Collider>(); collider && collider->IsActive())
    bounds = collider->WorldBounds();
  if (!bounds) return std::nullopt;
  return Rect::FromCorners(camera->ToScreen(bounds->Min()), camera->ToScreen(bounds->Max()));
}

bool IsWithin(const SceneObject* object, const SceneObject& ancestor) {
  for (; object; object = object->Parent())
    if (object == &ancestor) return true;
  return false;
}

bool Listens(const SceneObject& object) {
  for (const SceneObject* at = &object; at; at = at->Parent())
    if (at->GetComponent<IPointerClickHandler>() || at->GetComponent<IPointerDownHandler>()) return true;
  return false;
}

// Why a tap on the object's middle wouldn't reach it; empty when it would. The system's alerts take their
// taps themselves, without the event system.
std::string ObstacleOf(const SceneObject& object, const Rect& place) {
  if (object.Path().find("SystemAlert/") != std::string::npos) return "";
  if (Input::Current().IsHeldBySystem()) return "the system's alert lies on top";
  std::vector<RaycastHit> hits;
  if (const EventSystem* events = EventSystem::Current()) events->RaycastAll(place.Center(), hits);
  const auto isIt = [&object](const RaycastHit& hit) { return IsWithin(hit.object.Get(), object); };
  const auto it = std::ranges::find_if(hits, isIt);
  if (it == hits.end() || !Listens(object)) return "it doesn't listen";
  return it == hits.begin() ? "" : hits.front().object->Path() + " lies on top";
}

void Collect(const SceneObject& object, std::vector<VisibleObject>& found) {
  if (!object.IsActive()) return;
  const Rect screen = Rect::FromCorners({}, Screen::Current().Size());
  if (const auto place = PlaceOnScreen(object); place && place->Overlaps(screen)) {
    const auto* text = object.GetComponent<TextBlock>();
    const std::string obstacle = ObstacleOf(object, *place);
    found.push_back({object.Path(), text ? text->Text() : "", *place, obstacle.empty(), obstacle});
  }
  for (const auto& child : object.Children()) Collect(*child, found);
}

bool EndsWithName(const std::string& path, const std::string& name) {
  return path.ends_with(name) && (path.size() == name.size() || path[path.size() - name.size() - 1] == '/');
}

}  // namespace

std::vector<VisibleObject> VisibleObjects() {
  std::vector<VisibleObject> found;
  Scenes& scenes = Scenes::Current();
  if (!scenes.ActiveName().empty()) Collect(scenes.Root(), found);
  Collect(scenes.Persistent(), found);
  return found;
}

std::optional<VisibleObject> FindVisible(const std::string& name) {
  std::optional<VisibleObject> best;
  for (const VisibleObject& object : VisibleObjects())
    if (EndsWithName(object.path, name) && (!best || object.isTouchable || !best->isTouchable)) best = object;
  return best;
}

}  // namespace Play
