#pragma once
#include "Injection/Scope.h"

namespace App::PageDrawing {

// What menus hand to the game, and the progress of each character.
void RegisterPageDrawingServices(Engine::Scope::Builder& builder);

}  // namespace App::PageDrawing
