#pragma once
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// Where characters on their stage can be tapped: one anywhere, two each for itself and a little around it.
class AnimateButtonsView : public Component {
 public:
  Event<> standardButtonClick, optionalButtonClick;

  Required<UI::Button> standardPlayButton{*this, "standardPlayButton"};
  Required<UI::Button> optionalPlayButton{*this, "optionalPlayButton"};

  float clickAreaOffset = 160;  // wider and higher than the character, units of the interface

  void SetHasOptional(bool hasOptional);
  void ResetStandardButtonParameters();
  // Where they are, in the world.
  void SetStandardButtonParameters(const Rect& character) {
    SetRectParameters(*standardPlayButton, character);
  }
  void SetOptionalButtonParameters(const Rect& character) {
    SetRectParameters(*optionalPlayButton, character);
  }

  void OnCreated() override;

 private:
  void SetRectParameters(UI::Button& target, const Rect& character) const;
  void HandleStandardClick() { standardButtonClick(); }
  void HandleOptionalClick() { optionalButtonClick(); }
};

AnimateButtonsView& AddAnimateButtons(SceneObject& game);

}  // namespace App::Characters
