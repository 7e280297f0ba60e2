#pragma once
#include "App/Game/GameMode.h"

namespace App::StarsDrawing {

Game::GameMode Describe();

}  // namespace App::StarsDrawing
