#pragma once
#include "App/Game/GameMode.h"

namespace App::FreeDrawing {

Game::GameMode Describe();

}  // namespace App::FreeDrawing
