#include "UI/Slider.h"

#include <algorithm>
#include <cmath>

#include "UI/Canvas.h"

namespace Engine::UI {

Slider& Slider::Range(float from, float to) {
  min = from;
  max = to;
  SetSilently(value_);
  return *this;
}

void Slider::Set(float value) {
  const float before = value_;
  SetSilently(value);
  if (value_ != before) changed(value_);
}

void Slider::SetSilently(float value) {
  value_ = std::clamp(isWhole ? std::round(value) : value, std::min(min, max), std::max(min, max));
  const float share = max == min ? 0 : (value_ - min) / (max - min);
  if (fill) fill->Anchors({0, 0}, isVertical ? Vec2{1, share} : Vec2{share, 1});
  if (handle) handle->Anchor(isVertical ? Vec2{0.5f, share} : Vec2{share, 0.5f});
}

void Slider::OnPointerDown(PointerEvent& event) {
  Selectable::OnPointerDown(event);
  if (IsInteractable()) Follow(event.position);
}

void Slider::OnDrag(PointerEvent& event) {
  if (IsInteractable()) Follow(event.position);
}

void Slider::Follow(Vec2 screenPosition) {
  const Canvas* canvas = CanvasOf(Object());
  const auto toLocal = Place().ToWorld().Inverse();
  const Rect area = Box().Area();
  const float length = isVertical ? area.height : area.width;
  if (!canvas || !toLocal || length <= 0) return;
  const Vec2 way = toLocal->Point(canvas->ToWorld(screenPosition)) - area.Min();
  Set(Lerp(min, max, Clamp01((isVertical ? way.y : way.x) / length)));
}

}  // namespace Engine::UI
