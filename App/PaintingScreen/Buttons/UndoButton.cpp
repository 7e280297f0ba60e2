#include "App/PaintingScreen/Buttons/UndoButton.h"

#include <algorithm>

#include "Async/Waits.h"
#include "Core/Time.h"

namespace App::PaintingScreen {

void UndoButton::CustomAwake() {
  LeftButton::CustomAwake();
  _currentVerticalPosition = buttonRectTransform().AnchoredPosition().y;
  if (_button) _button->OnClick(*this, &UndoButton::HandleClick);
}

void UndoButton::HandleClick() {
  const double now = Time::Current().now;
  if (!_canUndo || now < _allowedFrom) return;
  _allowedFrom = now + clickCooldown;
  onClick();
}

Task<> UndoButton::ShowAsync(CancellationToken token) {
  Show(true);
  co_await Delay(animationTime, token);
}

Task<> UndoButton::HideAsync(CancellationToken token) {
  Hide(true);
  co_await Delay(animationTime, token);
}

void UndoButton::SetPositionByState(Game::State state) {
  const auto found = std::ranges::find(positionsByStates, state, &PositionByState::state);
  if (found == positionsByStates.end()) return;
  _currentVerticalPosition = found->position.y;
  KillTweens(Object());
  buttonRectTransform().At(initButtonPosition());
}

void UndoButton::SetButtonActive(bool state) {
  SetInteractable(state);
  _canUndo = state;
}

// To be shown doesn't mean that there is something to undo.
void UndoButton::OnShown() {
  if (!_canUndo) SetInteractable(false);
}

}  // namespace App::PaintingScreen
