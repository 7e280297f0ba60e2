/*
 * Gives the app the drawing mode as one record.
 */
#pragma once
#include "App/Game/GameMode.h"

namespace App::PageDrawing {

Game::GameMode Describe();

}  // namespace App::PageDrawing
