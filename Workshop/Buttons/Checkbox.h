#pragma once
#include "App/ForParents/Widgets/StateButton.h"

namespace Workshop {

using namespace Engine;

// Its ground changes colour with the state of its button.
class Checkbox : public Component {
 public:
  Required<UI::Image> _background{*this, "_background"};
  Required<App::ForParents::StateButton> StateButton{*this, "StateButton"};
  Color _color = White, _pressedColor = White;

  void ChangeState() {
    StateButton->ChangeState();
    _background->Color(StateButton->IsPressedState() ? _pressedColor : _color);
  }
};

}  // namespace Workshop
