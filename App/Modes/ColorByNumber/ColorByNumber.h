#pragma once
#include "App/Game/GameMode.h"

namespace App::ColorByNumber {

Game::GameMode Describe();

}  // namespace App::ColorByNumber
