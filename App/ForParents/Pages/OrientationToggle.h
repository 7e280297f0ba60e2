#pragma once
#include "App/ForParents/Pages/GameEvent.h"
#include "App/ForParents/Widgets/StateButton.h"

namespace App::ForParents {

using namespace Engine;

// Two buttons of which one is pressed: upright or sideways. Tapping the other one raises the event
// "Orientation".
class OrientationToggleBehaviour : public Component {
 public:
  Required<StateButton> buttonVertical{*this, "buttonVertical"};
  Required<StateButton> buttonHorizontal{*this, "buttonHorizontal"};

  static GameEvent& OrientationEvent();

  void Toggle(StateButton& button);
  void OnCreated() override;
};

void AddOrientationButtons(SceneObject& row);

}  // namespace App::ForParents
