#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Sounds/CommonSounds.h"
#include "Skeleton/SkeletonGraphic.h"
#include "UI/UI.h"

namespace App::PaintingScreen {

using namespace Engine;

// Asks without words whether to clear the picture: a bin swallows paper as long as it is open.
class ClearProgressPopup : public Component {
 public:
  Event<> OnAccept, OnDecline;

  Required<UI::SkeletonGraphic> _animation{*this, "_animation"};
  Required<UI::Button> _acceptButton{*this, "_acceptButton"}, _declineButton{*this, "_declineButton"};
  Required<UI::Button> _backgroundButton{*this, "_backgroundButton"};
  Required<UI::Image> _blackout{*this, "_blackout"};
  Required<UI::CanvasGroup> _canvasGroup{*this, "_canvasGroup"};  // the window
  float _hiddenPosition = -1200, _showedPosition = 0;
  float _animDuration = 0.5f;
  float _blackOutFade = 0.5f;

  void Show();
  void Hide();
  void InvokeAcceptEvent();
  void InvokeDeclineEvent();

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  Task<> StartAnimationLoop(CancellationToken token);
  Sequence Move(float position, const EaseFunction& ease, float blackout);

  void ListenToBackKey(bool listens);

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<App::BackButton::BackButtonService> _backButtonService{*this};
  bool _listensToBackKey = false;
  Tween _tweenSequence;
  CancellationSource _spineAnimationSource;
};

// Covers its parent, which should be the uppermost canvas of the game.
ClearProgressPopup& AddClearProgressPopup(UI::Parent parent);

}  // namespace App::PaintingScreen
