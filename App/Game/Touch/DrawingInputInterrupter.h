#pragma once
#include "App/Game/Touch/SingleTouchInputController.h"
#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "Painting/Hits.h"

namespace App::Game {

// On the event system's object: when a control is pressed, strokes in progress end, unless the mode wants
// them to go on.
class DrawingInputInterrupter : public Engine::Component, public SingleTouch::IInputInteractionHandler {
 public:
  void OnUIInteraction() override {
    if (SingleTouchInputController::DoesInterfaceEndStrokes())
      Engine::PaintingInput::Current().InterruptInput();
  }
};

}  // namespace App::Game
