#include "App/PaintingScreen/ClearProgress/ClearProgressPopup.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "Assets/Resources.h"

namespace App::PaintingScreen {

void ClearProgressPopup::OnCreated() {
  _acceptButton->OnClick(*this, &ClearProgressPopup::InvokeAcceptEvent);
  _declineButton->OnClick(*this, &ClearProgressPopup::InvokeDeclineEvent);
  _backgroundButton->OnClick(*this, [this] {
    if (_canvasGroup->isInteractable)
      InvokeDeclineEvent();  // the second of two quick taps isn't an answer yet
  });
  _canvasGroup->At(0, _hiddenPosition).isInteractable = false;
  _blackout->Color(Clear).Untouchable();
}

void ClearProgressPopup::Show() {
  ListenToBackKey(true);
  _blackout->isTouchable = true;
  _commonSounds->PlaySound_PopupAppear();
  StartAnimationLoop(_spineAnimationSource.Restart()).Forget();
  _tweenSequence = Move(_showedPosition, Ease::OutBack, _blackOutFade).Call([this] {
    _canvasGroup->isInteractable = true;
  });
}

void ClearProgressPopup::Hide() {
  ListenToBackKey(false);
  _canvasGroup->isInteractable = false;
  _commonSounds->StopSound_PopupBinAnimation();
  _commonSounds->PlaySound_PopupDisappear();
  _tweenSequence = Move(_hiddenPosition, Ease::InBack, 0).Call([this] {
    _spineAnimationSource.Cancel();
    _blackout->isTouchable = false;
  });
}

void ClearProgressPopup::ListenToBackKey(bool listens) {
  if (std::exchange(_listensToBackKey, listens) == listens) return;
  if (listens) return _backButtonService->Subscribe(*this, &ClearProgressPopup::InvokeDeclineEvent);
  _backButtonService->Unsubscribe(*this, &ClearProgressPopup::InvokeDeclineEvent);
}

Sequence ClearProgressPopup::Move(float position, const EaseFunction& ease, float blackout) {
  _tweenSequence.Kill();
  return Sequence(*this)
      .Append(UI::SlideYTo(*_canvasGroup, position, _animDuration).Ease(ease))
      .Join(UI::FadeTo(*_blackout, blackout, _animDuration));
}

Task<> ClearProgressPopup::StartAnimationLoop(CancellationToken token) {
  while (!token.IsCancelled()) {
    _commonSounds->PlaySound_PopupBinAnimation();
    co_await Game::PlayAnimationAsync(*_animation, "animation", token);
  }
}

void ClearProgressPopup::InvokeAcceptEvent() {
  _commonSounds->PlaySound_BackTap();
  OnAccept();
}

void ClearProgressPopup::InvokeDeclineEvent() {
  _commonSounds->PlaySound_ChooseTap();
  OnDecline();
}

void ClearProgressPopup::OnDestroyed() {
  _commonSounds->StopSound_PopupBinAnimation();
  _spineAnimationSource.Cancel();
}

ClearProgressPopup& AddClearProgressPopup(UI::Parent parent) {
  SceneObject& popup = UI::AddObject(parent, "Clear Popup");
  UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  UI::Image& blackout = UI::AddImage(popup, "Blackout").Stretch();
  UI::Button& background = UI::MakeButton(blackout);
  background.pressedTint = White;
  UI::CanvasGroup& window = UI::AddGroup(popup, "Window").Size(900, 640);
  UI::Image& panel = UI::AddImage(window, "Panel", "UI/PopupWindow").Stretch();
  auto& bin = UI::Add<UI::SkeletonGraphic>(panel, "Bin").Untouchable().At(0, -50);
  bin.SetAsset(Resources::Load<SkeletonAsset>("Bin/Bin"));

  auto& self = popup.AddComponent<ClearProgressPopup>();
  self._animation = bin;
  self._acceptButton =
      UI::AddButton(panel, "Accept", "UI/ButtonAccept").Anchor(UI::Bottom).At(170, 160).Scale(1.15f);
  self._declineButton =
      UI::AddButton(panel, "Decline", "UI/ButtonDecline").Anchor(UI::Bottom).At(-170, 160).Scale(1.15f);
  self._backgroundButton = background;
  self._blackout = blackout;
  self._canvasGroup = window;
  return self;
}

}  // namespace App::PaintingScreen
