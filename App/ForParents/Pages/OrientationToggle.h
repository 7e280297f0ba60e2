#pragma once
#include "Toolkit/UIKit/StateButton.h"
#include "Toolkit/Variables/GameEvent.h"

namespace App::ForParents {

using namespace Engine;

// Two buttons of which one is pressed: upright or sideways. Tapping the other one raises the event
// "Orientation".
class OrientationToggleBehaviour : public Component {
 public:
  Required<Toolkit::StateButton> _buttonVertical{*this, "_buttonVertical"};
  Required<Toolkit::StateButton> _buttonHorizontal{*this, "_buttonHorizontal"};

  static Toolkit::GameEvent& _orientationEvent();

  void Toggle(Toolkit::StateButton& button);
  void OnCreated() override;
};

void AddOrientationButtons(SceneObject& row);

}  // namespace App::ForParents
