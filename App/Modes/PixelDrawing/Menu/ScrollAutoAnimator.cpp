#include "App/Modes/PixelDrawing/Menu/ScrollAutoAnimator.h"

#include "Async/Waits.h"
#include "Input/Input.h"
#include "Motion/Tween.h"

namespace App::PixelDrawing {

void ScrollAutoAnimator::OnUpdate() {
  if (!Input::Current().Touches().empty()) CancelScrollAnimation();
}

Task<> ScrollAutoAnimator::PlayAsync(CancellationToken token) {
  UI::ScrollRect& row = Object().Get<UI::ScrollRect>();
  co_await NextFrame(token);  // the cards are in their places
  row.SetNormalizedPosition({1, 0});
  co_await Delay(double(waitDuration), token);
  co_await AnimateBetween(
      *this, [&row](float place) { row.SetNormalizedPosition({place, 0}); }, 1.0f, 0.0f, animationDuration)
      .Ease(Ease::InOutCubic)
      .End(token);
}

}  // namespace App::PixelDrawing
