#pragma once
#include <optional>

#include "App/BackButton/BackButtonService.h"
#include "App/Sounds/CommonSounds.h"
#include "UI/UI.h"

namespace App::Popups {

using namespace Engine;

// Asks the child whether to leave the picture. Its answers complete what ShowAsync was given.
class ExitPopupView : public Component {
 public:
  static constexpr float HiddenPosition = -1200, ShowedPosition = 0;
  static constexpr float AnimDuration = 0.5f;
  static constexpr float BlackOutFade = 0.5f;

  Required<UI::Button> _acceptButton{*this, "_acceptButton"}, _declineButton{*this, "_declineButton"};
  Required<UI::Button> _closeButton{*this, "_closeButton"}, _backgroundButton{*this, "_backgroundButton"};
  Required<UI::Image> _blackout{*this, "_blackout"};
  Required<UI::CanvasGroup> _canvasGroup{*this, "_canvasGroup"};  // the window

  virtual Task<> ShowAsync(CompletionSource<bool> tcs, CancellationToken token);
  Task<> HideAsync(CancellationToken token);

  void OnAccept() { Answer(true); }
  void OnDecline() { Answer(false); }

  void OnCreated() override;
  void OnEnabled() override { _backButtonService->Subscribe(*this, &ExitPopupView::OnDecline); }
  void OnDisabled() override { _backButtonService->Unsubscribe(*this, &ExitPopupView::OnDecline); }
  void OnDestroyed() override {
    if (_tcs) _tcs->TrySetCancelled();
  }

 private:
  void Answer(bool accepted);

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<BackButton::BackButtonService> _backButtonService{*this};
  Tween _tweenSequence;
  std::optional<CompletionSource<bool>> _tcs;
};

// The template "ExitPopup".
void DefineExitPopup();

}  // namespace App::Popups
