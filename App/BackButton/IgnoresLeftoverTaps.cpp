#include "App/BackButton/IgnoresLeftoverTaps.h"

#include <algorithm>

#include "Core/Time.h"
#include "Input/EventSystem.h"
#include "Input/Input.h"
#include "UI/Button.h"
#include "UI/Canvas.h"

namespace App::BackButton {

void IgnoresLeftoverTaps::OnCreated() { _group = Object().AddComponent<UI::CanvasGroup>(); }

void IgnoresLeftoverTaps::OnUpdate() {
  const double now = Time::Now();
  std::erase_if(_unheard, [now](const Unheard& touch) { return now - touch.time > Moment; });
  for (const Touch& touch : Input::Current().Touches())
    if (!Hears(touch)) _unheard.push_back({touch.position, now});
  _group->isInteractable =
      std::ranges::none_of(_unheard, [this](const Unheard& touch) { return IsHere(touch.place); });
}

bool IgnoresLeftoverTaps::IsHere(Vec2 screenPosition) const {
  return UI::RectOf(Object()).Contains(UI::CanvasOf(Object())->ToWorld(screenPosition));
}

bool IgnoresLeftoverTaps::Hears(const Touch& touch) const {
  if (!IsHere(touch.position) || !Object().Get<UI::Button>().IsInteractable()) return false;
  std::vector<RaycastHit> hits;
  if (const EventSystem* events = EventSystem::Current()) events->RaycastAll(touch.position, hits);
  return !hits.empty() && hits.front().object.Get() == &Object();
}

}  // namespace App::BackButton
