#pragma once
#include "UI/Button.h"

namespace App::Onboarding {

using namespace Engine;

// A button with two looks, each a button of its own: only the one that fits the state is there.
class TwoStateButton : public Component {
 public:
  Required<UI::Button> EnabledButton{*this, "EnabledButton"};
  Required<UI::Button> DisabledButton{*this, "DisabledButton"};

  Event<> OnClicked_Any, OnClicked_Enabled, OnClicked_Disabled;

  void SetIsEnabled(bool isEnabled) {
    EnabledButton->Object().SetActive(isEnabled);
    DisabledButton->Object().SetActive(!isEnabled);
  }

  void OnStart() override {
    EnabledButton->OnClick(*this, &TwoStateButton::ClickEnabled);
    DisabledButton->OnClick(*this, &TwoStateButton::ClickDisabled);
  }

 private:
  void ClickEnabled() { OnClicked_Enabled(), OnClicked_Any(); }
  void ClickDisabled() { OnClicked_Disabled(), OnClicked_Any(); }
};

// Only its enabled look can be clicked.
class ButtonNext : public Component {
 public:
  Required<TwoStateButton> _button{*this, "_button"};
  Event<> OnClick;

  void SetIsEnabled(bool isEnabled) { _button->SetIsEnabled(isEnabled); }
  void OnCreated() override { _button->OnClicked_Enabled.Add(*this, &ButtonNext::Click); }

 private:
  void Click() { OnClick(); }
};

}  // namespace App::Onboarding
