#pragma once
#include "Input/Send.h"
#include "UI/Button.h"

namespace App::PaintingScreen {

using namespace Engine;

// On a button that chooses a colour: it is pressed wherever the finger is lifted. Small fingers slide off, or
// carry the colour into the picture.
class HoldsPress : public Component, public IPointerUpHandler {
 public:
  void OnPointerUp(PointerEvent& event) override {
    const bool isOnButton = NearestHandler<IPointerClickHandler>(event.CurrentObject()) == &Object();
    if (event.isEligibleForClick && !isOnButton) Object().Get<UI::Button>().OnPointerClick(event);
  }
};

}  // namespace App::PaintingScreen
