#include "App/Popups/RestingPlace.h"

#include <algorithm>

#include "App/BackButton/IgnoresLeftoverTaps.h"
#include "Input/Input.h"
#include "Scene/Layers.h"

namespace App::Popups {

using BackButton::IgnoresLeftoverTaps;

void RestingPlace::OnUpdate() {
  const double now = Time::Now();
  const auto isHere = [this](const Touch& touch) {
    return IgnoresLeftoverTaps::IsAt(Object(), touch.position);
  };
  if (std::ranges::any_of(Input::Current().Touches(), isHere)) _touchedAt = now;
  if (now - _touchedAt > IgnoresLeftoverTaps::Moment) Object().Destroy();
}

// On a layer that ends no stroke: another finger may paint already.
void LetRest(SceneObject& canvas, const Rect& worldBounds) {
  const auto toLocal = canvas.Place().ToWorld().Inverse();
  if (!toLocal) return;
  UI::TouchArea& area = UI::AddTouchArea(canvas, "Resting Place").Size(toLocal->BoundsOf(worldBounds).Size());
  area.Place().SetPosition(worldBounds.Center());
  area.Object().SetLayer(Layer::IgnoreRaycast);
  area.Object().SetAsFirstSibling();
  area.Object().AddComponent<RestingPlace>();
}

}  // namespace App::Popups
