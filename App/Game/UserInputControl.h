#pragma once
#include "Scene/SceneObject.h"

namespace App::Game {

using namespace Engine;

class InputBlockerView : public Component {
 public:
  Required<Component> _blocker{*this, "_blocker"};  // its object covers the screen and catches every touch

  void EnableBlocker() { _blocker->Object().SetActive(true); }
  void DisableBlocker() { _blocker->Object().SetActive(false); }
};

// Whether touches reach the game.
class UserInputControlService : public Tracked {
 public:
  explicit UserInputControlService(InputBlockerView& blockerView) : _blockerView(blockerView) {}

  void EnableInteraction() { _blockerView.DisableBlocker(); }
  void DisableInteraction() { _blockerView.EnableBlocker(); }

 private:
  InputBlockerView& _blockerView;
};

}  // namespace App::Game
