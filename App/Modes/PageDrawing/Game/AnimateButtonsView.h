#pragma once
#include "UI/UI.h"

namespace App::PageDrawing {

using namespace Engine;

// Where characters on their stage can be tapped: one anywhere, two each for itself.
class AnimateButtonsView : public Component {
 public:
  Event<> StandardButtonClick, OptionalButtonClick;

  Required<UI::Button> _standardPlayButton{*this, "_standardPlayButton"};
  Required<UI::Button> _optionalPlayButton{*this, "_optionalPlayButton"};

  void SetHasOptional(bool hasOptional);

  void OnCreated() override;

 private:
  void HandleStandardClick() { StandardButtonClick(); }
  void HandleOptionalClick() { OptionalButtonClick(); }
};

AnimateButtonsView& AddAnimateButtons(SceneObject& game);

}  // namespace App::PageDrawing
