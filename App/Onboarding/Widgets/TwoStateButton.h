#pragma once
#include "UI/Button.h"

namespace App::Onboarding {

using namespace Engine;

// A button with two looks, each a button of its own: only the one that fits the state is there.
class TwoStateButton : public Component {
 public:
  Required<UI::Button> enabledButton{*this, "enabledButton"};
  Required<UI::Button> disabledButton{*this, "disabledButton"};

  Event<> onClickedAny, onClickedEnabled, onClickedDisabled;

  void SetIsEnabled(bool isEnabled) {
    enabledButton->Object().SetActive(isEnabled);
    disabledButton->Object().SetActive(!isEnabled);
  }

  void OnStart() override {
    enabledButton->OnClick(*this, &TwoStateButton::ClickEnabled);
    disabledButton->OnClick(*this, &TwoStateButton::ClickDisabled);
  }

 private:
  void ClickEnabled() { onClickedEnabled(), onClickedAny(); }
  void ClickDisabled() { onClickedDisabled(), onClickedAny(); }
};

// Only its enabled look can be clicked.
class ButtonNext : public Component {
 public:
  Required<TwoStateButton> button{*this, "button"};
  Event<> onClick;

  void SetIsEnabled(bool isEnabled) { button->SetIsEnabled(isEnabled); }
  void OnCreated() override { button->onClickedEnabled.Add(*this, &ButtonNext::Click); }

 private:
  void Click() { onClick(); }
};

}  // namespace App::Onboarding
