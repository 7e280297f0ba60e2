#pragma once
#include "App/Seasons/ThematicEventSettings.h"
#include "App/Shell/ThematicMode.h"
#include "Scene/Component.h"

namespace App::Seasons {

using Shell::ThematicMode;

// Takes the stored choice back when there is a new holiday, and the skin off when the holiday is over.
class ThemeChecker : public Engine::Component {
 public:
  const ThematicEventSettings* _settings = nullptr;  // none: no holiday

  void OnCreated() override {
    if (!_settings || !_settings->IsPopUpHasBeenShownAtLeastOnce()) ThematicMode::DeleteChoice();
    if (_settings && _settings->IsOverByTime()) ThematicMode::DisableThematicMode();
  }
};

}  // namespace App::Seasons
