#pragma once
#include "App/Seasons/ThematicEventSettings.h"
#include "App/Shell/ThematicMode.h"
#include "Scene/Component.h"

namespace App::Seasons {

using Shell::ThematicMode;

// Takes the stored choice back when there is a new holiday, and the skin off when the holiday is over.
class ThemeChecker : public Engine::Component {
 public:
  const ThematicEventSettings* settings = nullptr;  // none: no holiday

  void OnCreated() override {
    if (!settings || !settings->IsPopUpHasBeenShownAtLeastOnce()) ThematicMode::DeleteChoice();
    if (settings && settings->IsOverByTime()) ThematicMode::DisableThematicMode();
  }
};

}  // namespace App::Seasons
