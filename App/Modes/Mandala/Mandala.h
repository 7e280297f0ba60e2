#pragma once
#include "App/Game/GameMode.h"

namespace App::Mandala {

Game::GameMode Describe();

}  // namespace App::Mandala
