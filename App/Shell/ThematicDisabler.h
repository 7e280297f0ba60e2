#pragma once
#include "App/Menus/ThematicMode.h"
#include "Scene/Component.h"

namespace App::Shell {

// Takes the festive skin off.
class ThematicDisabler : public Engine::Component {
 public:
  void OnCreated() override { Menus::ThematicMode::DisableThematicMode(); }
};

}  // namespace App::Shell
