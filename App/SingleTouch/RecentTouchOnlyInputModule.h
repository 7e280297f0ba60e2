#pragma once
#include <string>

#include "App/SingleTouch/RecentTouchOnlyInput.h"
#include "Input/StandardInputModule.h"

namespace App::SingleTouch {

// Hears on the event system's object when a control of the interface is pressed: a stroke in progress ends.
class IInputInteractionHandler {
 public:
  virtual ~IInputInteractionHandler() = default;
  virtual void OnUIInteraction() = 0;
};

// Turns the finger that has the focus into pointer events, and no other. For mouse and keys it is the
// standard module.
class RecentTouchOnlyInputModule : public StandardInputModule {
 public:
  std::string _uiLayerName = "UI";

  void UpdateModule() override;
  void OnCreated() override;

 protected:
  bool ProcessTouches() override;
  void OnPressed(PointerEvent& event, SceneObject* pressed) override;

 private:
  void HandleTouchCancel(const Touch& cancelledTouch);

  Ref<RecentTouchOnlyInput> _input;
  int _pressedPointer = PointerEvent::MouseId;
};

// An event system that follows one finger.
EventSystem& AddSingleTouchEvents(SceneObject& parent);

}  // namespace App::SingleTouch
