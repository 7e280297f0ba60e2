#pragma once
#include "UI/UI.h"

namespace App::ForParents {

// A button that stays pressed until it is tapped again, and looks it: its other picture, or else its other
// colour, changes places with the shown one.
class StateButton : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Button> button{*this, "button"};
  Engine::Shared<Engine::Sprite> stateImage;
  Engine::Color stateColor = Engine::White;
  bool isPressed = false;

  bool IsPressedState() const { return isPressed; }
  void ChangeState();
  void ResetState();
  virtual void ChangeView();

  void OnCreated() override;
};

// Its own object stands on its head while it is pressed.
class FlipStateButton : public StateButton {
 public:
  void ChangeView() override;
};

// Its knob changes sides with the state of the button on the same object.
class Switcher : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Image> slider{*this, "slider"};

  void ChangeState();
};

}  // namespace App::ForParents
