#pragma once
#include "App/Game/GameMode.h"

namespace App::Coloring {

Game::GameMode Describe();

}  // namespace App::Coloring
