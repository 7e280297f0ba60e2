#include "App/Modes/FreeDrawing/Menu/ScrollItemVisibility.h"

#include "UI/ScrollRect.h"

namespace App::FreeDrawing {

void ScrollItemVisibility::CalculateVisibility() {
  const bool isVisible = Object().IsActive() && IsWithin(_isVisible ? ViewsKept : 0);
  if (std::exchange(_isVisible, isVisible) == isVisible) return;
  isVisible ? OnBecameVisible() : OnBecameInVisible();
}

bool ScrollItemVisibility::IsWithin(float views) const {
  const Rect view = Object().GetComponentInParents<UI::ScrollRect>()->viewport->WorldBounds();
  const Rect around = Rect::Around(view.Center(), view.Size() * (1 + 2 * views));
  return UI::RectOf(Object()).WorldBounds().Overlaps(around);
}

}  // namespace App::FreeDrawing
