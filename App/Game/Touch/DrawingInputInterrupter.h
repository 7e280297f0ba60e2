#pragma once
#include "App/SingleTouch/RecentTouchOnlyInputModule.h"
#include "Painting/Hits.h"

namespace App::Game {

// On the event system's object: when a control is pressed, strokes in progress end.
class DrawingInputInterrupter : public Engine::Component, public SingleTouch::IInputInteractionHandler {
 public:
  void OnUIInteraction() override { Engine::PaintingInput::Current().InterruptInput(); }
};

}  // namespace App::Game
