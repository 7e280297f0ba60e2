#pragma once
#include "App/ForParents/Widgets/StateButton.h"

namespace Workshop {

using namespace Engine;

// Its ground changes colour with the state of its button.
class Checkbox : public Component {
 public:
  Required<UI::Image> background{*this, "background"};
  Required<App::ForParents::StateButton> stateButton{*this, "stateButton"};
  Color color = White, pressedColor = White;

  void ChangeState() {
    stateButton->ChangeState();
    background->Color(stateButton->IsPressedState() ? pressedColor : color);
  }
};

}  // namespace Workshop
