#pragma once
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// Tells of taps on the characters on their stage. One alone can be tapped anywhere on the screen; of two,
// each on itself and a little around it.
class AnimateButtonsView : public Component {
 public:
  Event<> standardButtonClick, optionalButtonClick;

  Required<UI::Button> standardPlayButton{*this, "standardPlayButton"};
  Required<UI::Button> optionalPlayButton{*this, "optionalPlayButton"};

  float clickAreaOffset = 160;  // how much larger an area is than its character; units of the interface

  void SetHasOptional(bool hasOptional);
  void ResetStandardButtonParameters();
  // Lay each button over its character, whose bounds are in units of the world.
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
