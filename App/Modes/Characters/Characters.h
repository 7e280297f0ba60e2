#pragma once
#include "App/Game/GameMode.h"

namespace App::Characters {

Game::GameMode Describe();

}  // namespace App::Characters
