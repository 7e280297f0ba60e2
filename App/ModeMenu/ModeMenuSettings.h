#pragma once
#include <string>

#include "App/Game/GameMode.h"

namespace App::ModeMenu {

using namespace Engine;

using GameModeName = std::string;  // a mode's id
using ModeSettings = Game::GameMode;

struct ModeMenuSettings {
  bool addComingSoonInTheEnd = false;

  static ModeMenuSettings& Current() { return Engine::OfRun<ModeMenuSettings>(); }
};

}  // namespace App::ModeMenu
