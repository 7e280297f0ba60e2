#include "App/Seasons/ThematicPopUp.h"

#include "App/BackButton/EscapeButtonClickHandler.h"

namespace App::Seasons {
namespace {

struct OfTheRun {
  Ref<ThematicPopUp> instance;
  bool wasShown = false;
};

}  // namespace

ThematicPopUp* ThematicPopUp::Instance() { return OfRun<OfTheRun>().instance.Get(); }

void ThematicPopUp::OnCreated() {
  if (!Instance()) OfRun<OfTheRun>().instance = *this;
  IsPopupShowed = _blackout->isTouchable = false;
  _rect->At(0, _hiddenPosition);
}

void ThematicPopUp::OnDestroyed() {
  StopMusic();
  BackButton::EscapeButtonClickHandler::Unsubscribe({*this, &ThematicPopUp::Close});
}

void ThematicPopUp::Init() {
  if (ThematicMode::HasChoice()) return DisablePopUp();
  _blackoutButton->OnClick(*this, &ThematicPopUp::Close);
  _closeButton->OnClick(*this, &ThematicPopUp::Close);
  _acceptButton->OnClick(*this, &ThematicPopUp::Accept);
  _declineButton->OnClick(*this, &ThematicPopUp::Decline);
  if (OfRun<OfTheRun>().wasShown) return;
  if (!_thematicEventSettings->IsPopUpHasBeenShownAtLeastOnce())
    _thematicEventSettings->SaveAsShownAtLeastOnce();
  ShowPopup();
}

void ThematicPopUp::DisablePopUp() { _rect->Object().SetActive(false); }

void ThematicPopUp::Accept() {
  SaveChoice(true);
  HidePopup(AllEvents().OnAcceptButtonClicked);
}

void ThematicPopUp::Decline() {
  SaveChoice(false);
  Close();
}

void ThematicPopUp::Close() { HidePopup(AllEvents().OnDeclineButtonClicked); }

void ThematicPopUp::ShowPopup() {
  if (IsPopupShowed || _tweenSequence.IsPlaying()) return;
  StartAnimation();
  PlayMusic();
  Localize();
  OfRun<OfTheRun>().wasShown = true;
  AllEvents().OnPopUpActivatedAction();
  Toggle(true);
}

void ThematicPopUp::HidePopup(const Event<>& actionWhenComplete) {
  if (!IsPopupShowed || _tweenSequence.IsPlaying()) return;
  StopAnimation();
  StopMusic();
  _clickSound.Play();
  AllEvents().OnPopUpClosedAction();
  Toggle(false, actionWhenComplete);
}

void ThematicPopUp::Toggle(bool isShown, Event<> actionWhenComplete) {
  _tweenSequence = Sequence(*this)
                       .Append(UI::SlideYTo(*_rect, isShown ? 0 : _hiddenPosition, _animDuration)
                                   .Ease(isShown ? Ease::OutBack : Ease::InBack))
                       .Join(UI::FadeTo(*_blackout, isShown ? _blackOutFade : 0, _animDuration))
                       .OnComplete([this, isShown, actionWhenComplete] {
                         EndToggle(isShown);
                         actionWhenComplete();
                       });
  _blackout->isTouchable = _rect->blocksTouches = isShown;
  _rect->isInteractable = false;  // an answer on the way would be kept, but change nothing
}

void ThematicPopUp::EndToggle(bool isShown) {
  IsPopupShowed = _rect->isInteractable = isShown;
  const Delegate<> close(*this, &ThematicPopUp::Close);
  using BackButton::EscapeButtonClickHandler;
  isShown ? EscapeButtonClickHandler::Subscribe(close) : EscapeButtonClickHandler::Unsubscribe(close);
}

void ThematicPopUp::StartAnimation() {
  if (!_animation) return;
  _animation->State().Completed.Add(*this, &ThematicPopUp::OnCycleEnded);
  _animation->State().SetAnimation(0, _spineAnimationName, true);
}

void ThematicPopUp::StopAnimation() {
  if (_animation) _animation->State().Completed.Remove(*this, &ThematicPopUp::OnCycleEnded);
}

void ThematicPopUp::PlayMusic() {
  StopMusic();
  _popUpMusic.Play();
}

void ThematicPopUp::StopMusic() { _popUpMusic.Stop(); }

void ThematicPopUp::Localize() {
  const ThematicPopUpLocalization& terms = _localizationTerms;
  _headerTitleLocalize->Term(terms.HeaderTitleText, terms.HeaderFontTerm);
  _bottomTextLocalize->Term(terms.BottomTitleText, terms.BottomFontTerm);
}

}  // namespace App::Seasons
