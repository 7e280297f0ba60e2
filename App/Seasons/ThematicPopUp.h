#pragma once
#include "App/Seasons/ThemeChecker.h"
#include "Audio/SoundEvent.h"
#include "Skeleton/SkeletonGraphic.h"
#include "UI/UI.h"

namespace App::Seasons {

using namespace Engine;

struct ThematicPopUpLocalization {
  std::string HeaderTitleText = "thematic-pop-up-header-title";
  std::string BottomTitleText = "thematic-pop-up-bottom-title";
  std::string HeaderFontTerm = "thematic-pop-up-header-font";
  std::string BottomFontTerm = "thematic-pop-up-bottom-font";
};

// Offers the festive skin, once a run and only while nobody has chosen. Accepting and declining are stored;
// closing it any other way is not.
class ThematicPopUp : public Component {
 public:
  // Heard by whoever is interested, whichever popup it is.
  struct Events {
    Event<> OnAcceptButtonClicked, OnDeclineButtonClicked;
    Event<> OnPopUpActivatedAction, OnPopUpClosedAction;
  };
  static Events& AllEvents() { return OfRun<Events>(); }
  static ThematicPopUp* Instance();

  bool IsPopupShowed = false;
  Required<UI::Image> _blackout{*this, "_blackout"};
  Required<UI::Button> _blackoutButton{*this, "_blackoutButton"};
  Required<UI::CanvasGroup> _rect{*this, "_rect"};  // the window
  Ref<UI::SkeletonGraphic> _animation;
  Required<UI::Button> _acceptButton{*this, "_acceptButton"}, _declineButton{*this, "_declineButton"};
  Required<UI::Button> _closeButton{*this, "_closeButton"};
  Required<UI::Label> _headerTitleLocalize{*this, "_headerTitleLocalize"};
  Required<UI::Label> _bottomTextLocalize{*this, "_bottomTextLocalize"};
  const ThematicEventSettings* _thematicEventSettings = &ThematicEventSettings::Current();
  SoundEvent _popUpMusic, _clickSound;
  std::string _spineAnimationName = "action";
  float _blackOutFade = 0.85f;
  ThematicPopUpLocalization _localizationTerms;
  float _hiddenPosition = -1200;
  float _animDuration = 0.5f;

  void Init();
  void ShowPopup();
  void HidePopup(const Event<>& actionWhenComplete);
  void DisablePopUp();
  static void SaveChoice(bool enabled) { ThematicMode::SaveChoice(enabled); }

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void Accept();
  void Decline();
  void Close();  // without a choice
  void Toggle(bool isShown, Event<> actionWhenComplete = {});
  void EndToggle(bool isShown);
  void StartAnimation();
  void StopAnimation();
  void OnCycleEnded(TrackEntry&) { PlayMusic(); }
  void PlayMusic();
  void StopMusic();
  void Localize();

  Tween _tweenSequence;
};

// On a canvas of its own above the screen.
ThematicPopUp& AddThematicPopUp(SceneObject& scene);

}  // namespace App::Seasons
