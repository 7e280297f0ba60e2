#include "App/Popups/ExitPopupView.h"

#include "App/Popups/QuestionWindow.h"
#include "Scene/Templates.h"

namespace App::Popups {
namespace {

void BuildExitPopup(SceneObject& popup) {
  const QuestionWindow look = BuildQuestionWindow(popup, "exit-title");
  auto& view = popup.AddComponent<ExitPopupView>();
  view._acceptButton = look.accept;
  view._declineButton = look.decline;
  view._closeButton = look.close;
  view._backgroundButton = look.background;
  view._blackout = look.blackout;
  view._canvasGroup = look.window;
  popup.SetActive(false);
}

}  // namespace

void DefineExitPopup() { Templates::Current().Define("ExitPopup", BuildExitPopup); }

void ExitPopupView::OnCreated() {
  _acceptButton->OnClick(*this, &ExitPopupView::OnAccept);
  for (UI::Button* decline : {&*_declineButton, &*_closeButton})
    decline->OnClick(*this, &ExitPopupView::OnDecline);
  _backgroundButton->OnClick(*this, [this] {
    if (_canvasGroup->isInteractable) OnDecline();  // the second of two quick taps isn't an answer yet
  });
  _canvasGroup->At(0, HiddenPosition).isInteractable = false;
}

void ExitPopupView::Answer(bool accepted) {
  if (!_tcs) return;
  _commonSounds->PlaySound_ChooseTap();
  _tcs->TrySetResult(accepted);
}

Task<> ExitPopupView::ShowAsync(CompletionSource<bool> tcs, CancellationToken token) {
  _tcs = std::move(tcs);
  Object().SetActive(true);
  _blackout->isTouchable = true;
  _tweenSequence = Sequence(*this)
                       .Append(UI::SlideYTo(*_canvasGroup, ShowedPosition, AnimDuration).Ease(Ease::OutBack))
                       .Join(UI::FadeTo(*_blackout, BlackOutFade, AnimDuration));
  co_await _tweenSequence.End(token);
  token.ThrowIfCancelled();
  _canvasGroup->isInteractable = true;
}

Task<> ExitPopupView::HideAsync(CancellationToken token) {
  _canvasGroup->isInteractable = false;
  _tweenSequence = UI::SlideYTo(*_canvasGroup, HiddenPosition, AnimDuration).Ease(Ease::InBack);
  co_await _tweenSequence.End(token);
  _blackout->isTouchable = false;
}

}  // namespace App::Popups
