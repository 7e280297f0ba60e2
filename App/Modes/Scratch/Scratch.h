#pragma once
#include "App/Game/GameMode.h"

namespace App::Scratch {

Game::GameMode Describe();

}  // namespace App::Scratch
