#pragma once
#include "Scene/SceneObject.h"

namespace App::Game {

using namespace Engine;

class InputBlockerView : public Component {
 public:
  Required<Component> blocker{*this, "blocker"};  // its object covers the screen and catches every touch

  void EnableBlocker() { blocker->Object().SetActive(true); }
  void DisableBlocker() { blocker->Object().SetActive(false); }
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
