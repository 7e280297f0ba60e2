#pragma once
#include "App/BackButton/EscapeButtonClickHandler.h"
#include "UI/UI.h"

namespace App::Popups {

using namespace Engine;

// Asks in the menu whether to leave the app, which then goes to the background. While it moves, it can't be
// asked for anything.
class QuitGamePopup : public Component {
 public:
  static QuitGamePopup* Instance();
  // What accepting does, instead of going to the background.
  static Delegate<>& OnAcceptClickHandler();

  Required<UI::Button> acceptButton{*this, "acceptButton"}, declineButton{*this, "declineButton"};
  Required<UI::Image> blackout{*this, "blackout"};
  Required<UI::CanvasGroup> window{*this, "window"};
  Required<UI::Label> _titleLocalize{*this, "_titleLocalize"};
  std::string _titleTerm = "quit-title", _fontTerm;
  float _hidePosition = -2000;
  float _duration = 0.5f;
  float _blackOutFade = 0.5f;

  bool IsPopupShowed() const { return _isPopupShowed; }

  void ShowPopup();
  void HidePopup();
  void OnAcceptClick();

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void Toggle(bool isShown);
  void EndToggle(bool isShown);
  Task<> QuitAsync();

  Tween _tweenSequence;
  bool _isPopupShowed = false;
};

// On a canvas of its own above the screen.
QuitGamePopup& AddQuitGamePopup(SceneObject& scene);

}  // namespace App::Popups
