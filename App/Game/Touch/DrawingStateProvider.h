#pragma once
#include "App/Game/Touch/SingleTouchInputController.h"

namespace App::Game {

// Whether the child paints in this frame.
class IDrawingStateProvider {
 public:
  virtual ~IDrawingStateProvider() = default;
  virtual bool IsUserDrawing() const = 0;
  Event<Vec2> onRelease;  // where on the screen the finger was lifted
};

}  // namespace App::Game
