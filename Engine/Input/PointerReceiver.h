#pragma once
#include "Core/Event.h"
#include "Input/Handlers.h"

namespace Engine {

// Tells others of what fingers do to its object, for those who have no component there themselves.
class PointerReceiver : public Component,
                        public IPointerDownHandler,
                        public IPointerUpHandler,
                        public IPointerClickHandler {
 public:
  Event<PointerEvent&> Down, Up, Click;

  void OnPointerDown(PointerEvent& event) override { Down(event); }
  void OnPointerUp(PointerEvent& event) override { Up(event); }
  void OnPointerClick(PointerEvent& event) override { Click(event); }
};

}  // namespace Engine
