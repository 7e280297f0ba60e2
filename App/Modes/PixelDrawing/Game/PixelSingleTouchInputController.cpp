#include "App/Modes/PixelDrawing/Game/PixelSingleTouchInputController.h"

namespace App::PixelDrawing {

void PixelSingleTouchInputController::CheckTouch(TouchPhase phase, int pointerId, Vec2 position) {
  SingleTouchInputController::CheckTouch(phase, pointerId, position);
  const bool isFirst = phase == TouchPhase::Began;
  if (isFirst) _isDown = IsDrawing();
  if (phase == TouchPhase::Canceled) _isDown = false;
  if (!_isDown) return;
  onStep({isFirst, isFirst ? position : _last, position});
  _last = position;
}

}  // namespace App::PixelDrawing
