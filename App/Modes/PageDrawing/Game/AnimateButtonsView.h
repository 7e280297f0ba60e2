#pragma once
#include "UI/UI.h"

namespace App::PageDrawing {

using namespace Engine;

// Where characters on their stage can be tapped: one anywhere, two each for itself and a little around it.
class AnimateButtonsView : public Component {
 public:
  Event<> StandardButtonClick, OptionalButtonClick;

  Required<UI::Button> _standardPlayButton{*this, "_standardPlayButton"};
  Required<UI::Button> _optionalPlayButton{*this, "_optionalPlayButton"};

  float _clickAreaOffset = 160;  // wider and higher than the character, units of the interface

  void SetHasOptional(bool hasOptional);
  void ResetStandardButtonParameters();
  // Where they are, in the world.
  void SetStandardButtonParameters(const Rect& character) {
    SetRectParameters(*_standardPlayButton, character);
  }
  void SetOptionalButtonParameters(const Rect& character) {
    SetRectParameters(*_optionalPlayButton, character);
  }

  void OnCreated() override;

 private:
  void SetRectParameters(UI::Button& target, const Rect& character) const;
  void HandleStandardClick() { StandardButtonClick(); }
  void HandleOptionalClick() { OptionalButtonClick(); }
};

AnimateButtonsView& AddAnimateButtons(SceneObject& game);

}  // namespace App::PageDrawing
