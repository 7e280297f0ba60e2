#include "App/Popups/QuitGamePopup.h"

#include "App/Popups/QuestionWindow.h"
#include "App/Sounds/TapSound.h"
#include "Async/Waits.h"
#include "Device/Device.h"

namespace App::Popups {
namespace {

constexpr int AboveTheScreen = 100;

struct OfTheRun {
  Ref<QuitGamePopup> instance;
  Delegate<> onAccept;
};

}  // namespace

QuitGamePopup* QuitGamePopup::Instance() { return OfRun<OfTheRun>().instance.Get(); }
Delegate<>& QuitGamePopup::OnAcceptClickHandler() { return OfRun<OfTheRun>().onAccept; }

void QuitGamePopup::OnCreated() {
  if (!Instance()) OfRun<OfTheRun>().instance = *this;
  blackout->isTouchable = false;
  window->At(0, _hidePosition).Hide();
}

void QuitGamePopup::OnDestroyed() {
  BackButton::EscapeButtonClickHandler::Unsubscribe({*this, &QuitGamePopup::HidePopup});
}

void QuitGamePopup::ShowPopup() {
  if (_isPopupShowed || _tweenSequence.IsPlaying()) return;
  _titleLocalize->Term(_titleTerm, _fontTerm);
  Toggle(true);
}

void QuitGamePopup::HidePopup() {
  if (_isPopupShowed && !_tweenSequence.IsPlaying()) Toggle(false);
}

void QuitGamePopup::Toggle(bool isShown) {
  window->Object().SetActive(true);
  _tweenSequence = Sequence(*this)
                       .Append(UI::SlideYTo(*window, isShown ? 0 : _hidePosition, _duration)
                                   .Ease(isShown ? Ease::OutBack : Ease::InBack))
                       .Join(UI::FadeTo(*blackout, isShown ? _blackOutFade : 0, _duration))
                       .OnComplete([this, isShown] { EndToggle(isShown); });
  blackout->isTouchable = isShown;
}

void QuitGamePopup::EndToggle(bool isShown) {
  _isPopupShowed = isShown;
  window->Object().SetActive(isShown);
  const Delegate<> hide(*this, &QuitGamePopup::HidePopup);
  isShown ? BackButton::EscapeButtonClickHandler::Subscribe(hide)
          : BackButton::EscapeButtonClickHandler::Unsubscribe(hide);
}

void QuitGamePopup::OnAcceptClick() {
  if (const Delegate<>& handler = OnAcceptClickHandler()) return handler();
  QuitAsync().Forget();
}

Task<> QuitGamePopup::QuitAsync() {
  HidePopup();
  co_await Delay(0.1);
  Device::Current().MoveToBack();
}

QuitGamePopup& AddQuitGamePopup(SceneObject& scene) {
  UI::Canvas& canvas = UI::AddCanvas(scene, "QuitCanvas", AboveTheScreen);
  SceneObject& object = canvas.Object().AddChild("QuitGamePopup", [](SceneObject& popup) {
    const Popups::QuestionWindow look = Popups::BuildQuestionWindow(popup, "quit-title");
    auto& self = popup.AddComponent<QuitGamePopup>();
    self.acceptButton = look.accept.OnClick(self, &QuitGamePopup::OnAcceptClick);
    self.declineButton = look.decline.OnClick(self, &QuitGamePopup::HidePopup);
    look.close.OnClick(self, &QuitGamePopup::HidePopup);
    look.background.OnClick(self, &QuitGamePopup::HidePopup);
    for (UI::Button* button : {&look.accept, &look.decline, &look.close, &look.background})
      button->Object().AddComponent<Sounds::TapSound>();
    self.blackout = look.blackout;
    self.window = look.window;
    self._titleLocalize = look.title;
  });
  return object.Get<QuitGamePopup>();
}

}  // namespace App::Popups
