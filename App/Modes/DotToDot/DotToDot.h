#pragma once
#include "App/Game/GameMode.h"

namespace App::DotToDot {

Game::GameMode Describe();

}  // namespace App::DotToDot
