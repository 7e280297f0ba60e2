#pragma once
#include "App/Game/GameMode.h"

namespace App::PixelDrawing {

Game::GameMode Describe();

}  // namespace App::PixelDrawing
