#pragma once
#include "Core/Event.h"
#include "Core/Maths.h"
#include "Core/Tracked.h"
#include "Input/Touch.h"

namespace App::Game {

using namespace Engine;

bool IsOverInterface(Vec2 screenPosition);
bool IsButtonSelected();  // the last thing touched was one

// What fingers do to paintable surfaces. Its owner updates it every frame.
class InputController : public Tracked {
 public:
  Event<> OnTap, OnRelease;
  Vec2 MostRecentDrawingTouchPosition;

  void Update();
  bool IsUserDrawing() const;  // a finger moves over a surface
  virtual bool IsPositionOverPainting(Vec2 screenPosition) const;

 private:
  void Handle(const Touch& touch);
};

// For sprites that lie in the plane.
class InputController2D : public InputController {
 public:
  bool IsPositionOverPainting(Vec2 screenPosition) const override;
};

}  // namespace App::Game
