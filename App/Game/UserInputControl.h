#pragma once
#include "Scene/SceneObject.h"

namespace App::Game {

using namespace Engine;

// Whether touches reach the game.
class IUserInputControl {
 public:
  virtual ~IUserInputControl() = default;
  virtual void EnableInteraction() = 0;
  virtual void DisableInteraction() = 0;
};

class InputBlockerView : public Component {
 public:
  Required<Component> _blocker{*this, "_blocker"};  // its object covers the screen and catches every touch

  void EnableBlocker() { _blocker->Object().SetActive(true); }
  void DisableBlocker() { _blocker->Object().SetActive(false); }
};

class UserInputControlService : public Tracked, public IUserInputControl {
 public:
  explicit UserInputControlService(InputBlockerView& blockerView) : _blockerView(blockerView) {}

  void EnableInteraction() override { _blockerView.DisableBlocker(); }
  void DisableInteraction() override { _blockerView.EnableBlocker(); }

 private:
  InputBlockerView& _blockerView;
};

}  // namespace App::Game
