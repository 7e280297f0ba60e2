#pragma once
#include "Core/Event.h"
#include "UI/Selectable.h"

namespace Engine::UI {

// A value that follows the finger along its rectangle, from left to right or from bottom to top.
class Slider : public SelectableElement<Slider>, public IDragHandler, public IInitializePotentialDragHandler {
 public:
  float min = 0, max = 1;
  bool isWhole = false;
  bool isVertical = false;
  Ref<RectTransform> fill;    // reaches from the start to the value
  Ref<RectTransform> handle;  // stands at the value
  Event<float> changed;

  float Value() const { return value_; }
  void Set(float value);
  void SetSilently(float value);
  Slider& Range(float from, float to);

  void OnPointerDown(PointerEvent& event) override;
  void OnInitializePotentialDrag(PointerEvent& event) override { event.usesDragThreshold = false; }
  void OnDrag(PointerEvent& event) override;

 private:
  void Follow(Vec2 screenPosition);
  float value_ = 0;
};

}  // namespace Engine::UI
