#pragma once
#include "Core/Event.h"
#include "UI/Selectable.h"

namespace Engine::UI {

// On or off, changed by a tap. The mark is shown while it is on.
class Toggle : public SelectableElement<Toggle>, public IPointerClickHandler, public ISubmitHandler {
 public:
  Ref<Graphic> mark;
  Event<bool> changed;

  bool IsOn() const { return isOn_; }
  void Set(bool on);
  void SetSilently(bool on);

  void OnPointerClick(PointerEvent&) override { Turn(); }
  void OnSubmit(EventData&) override { Turn(); }

 private:
  void Turn();
  bool isOn_ = false;
};

}  // namespace Engine::UI
