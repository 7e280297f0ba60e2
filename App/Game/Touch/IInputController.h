#pragma once
#include "Core/Event.h"
#include "Core/Maths.h"

namespace App::Game {

using namespace Engine;

// The one finger that paints. Its owner calls Update once a frame.
class IInputController {
 public:
  Event<> OnTap;

  virtual ~IInputController() = default;
  virtual bool IsDrawing() const = 0;
  virtual Vec2 MostRecentDrawingTouchPosition() const = 0;  // screen pixels, over a surface
  virtual void Update() = 0;
  virtual bool AnyPointerOverPainting() const = 0;
};

class ISingleTouchInputController : public IInputController {
 public:
  Event<Vec2> OnRelease;

  virtual bool TryGetMostRecentTouchPosition(Vec2& position) const = 0;
  virtual void Initialize() = 0;  // once, before the first Update
};

}  // namespace App::Game
