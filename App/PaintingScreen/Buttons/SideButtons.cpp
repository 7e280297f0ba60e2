#include "App/PaintingScreen/Buttons/SideButtons.h"

#include "Async/Waits.h"

namespace App::PaintingScreen {

void PreviousStageButton::SetState(Game::State state) {
  if (!_button || (state != Game::State::Animation && state != Game::State::Coloring)) return;
  const bool leadsToColoring = state == Game::State::Animation;
  _button->Picture().SetSprite(leadsToColoring ? coloringSpriteOff : drawingSpriteOff);
  _button->pressedSprite = leadsToColoring ? coloringSpriteOn : drawingSpriteOn;
}

void NextStageButton::Show(bool withAnimation) {
  const CancellationToken token = _whileShown.Restart();
  ScaleBack(withAnimation);
  if (withAnimation) {
    Slide(targetButtonPosition(), easeShow).OnComplete([this, token] {
      PulseAsync(token).Forget();
      EnableAsync(token).Forget();
    });
  } else {
    buttonRectTransform().At(targetButtonPosition());
    EnableAsync(token).Forget();
  }
}

void NextStageButton::Hide(bool withAnimation) {
  _whileShown.Cancel();
  SetInteractable(false);
  ScaleBack(withAnimation);
  if (withAnimation)
    Slide(initButtonPosition(), easeHide);
  else
    buttonRectTransform().At(initButtonPosition());
}

void NextStageButton::ScaleBack(bool withAnimation) {
  KillTweens(Object());
  if (withAnimation)
    ScaleTo(Object(), 1, animationTime);
  else
    Place().SetLocalScale(1);
}

Task<> NextStageButton::EnableAsync(CancellationToken token) {
  co_await Delay(EnableDelay, token);
  OnShown();
}

Task<> NextStageButton::PulseAsync(CancellationToken token) {
  while (true) {
    if (_counter == pulseCount) {
      co_await Delay(pulseDelay, token);
      _counter = 0;
    }
    ++_counter;
    co_await ScaleTo(Object(), 1.1f, pulseTime).Ease(Ease::InOutSine).EndOrCancel(token);
    co_await ScaleTo(Object(), 1, pulseTime).Ease(Ease::InOutSine).EndOrCancel(token);
  }
}

}  // namespace App::PaintingScreen
