#pragma once
#include "App/Shell/ThematicMode.h"
#include "Scene/Component.h"

namespace App::Shell {

// Takes the festive skin off.
class ThematicDisabler : public Engine::Component {
 public:
  void OnCreated() override { Shell::ThematicMode::DisableThematicMode(); }
};

}  // namespace App::Shell
