#pragma once
#include "App/Game/Touch/SingleTouchInputController.h"
#include "Injection/Roles.h"

namespace App::PixelDrawing {

using namespace Engine;

// The way of the finger that paints, from frame to frame.
class PixelSingleTouchInputController : public Game::SingleTouchInputController, public ITickable {
 public:
  struct Step {
    bool isFirst = false;  // the finger has just come down
    Vec2 from, to;         // on the screen
  };
  Event<const Step&> onStep;

  void StartInputLoop() { _isRunning = true; }
  void StopInputLoop() { _isRunning = false; }
  void Tick() override {
    if (_isRunning) Update();
  }

 protected:
  bool KeepsMovingFinger() const override { return true; }
  bool IsPositionOverPainting(Vec2) const override { return true; }
  void CheckTouch(TouchPhase phase, int pointerId, Vec2 position) override;

 private:
  bool _isRunning = false;
  bool _isDown = false;
  Vec2 _last;
};

}  // namespace App::PixelDrawing
