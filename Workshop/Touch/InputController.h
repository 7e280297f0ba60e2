#pragma once
#include "App/Game/Touch/SingleTouchInputController.h"

namespace Workshop {

using namespace Engine;

using ScratchInputController = App::Game::SingleTouchInputController;

// What fingers do to paintable surfaces. Its owner updates it every frame.
class InputController : public Tracked {
 public:
  Event<> onTap, onRelease;
  Vec2 mostRecentDrawingTouchPosition;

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

}  // namespace Workshop
