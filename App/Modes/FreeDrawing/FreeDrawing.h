#pragma once
#include "Injection/Scope.h"

namespace App::FreeDrawing {

// The free drawing mode: the child's own sheets, the scene "FreeDrawingMenu", and its game "FreeDrawing".
void DefineFreeDrawing();

// What the menu hands to the game.
void RegisterFreeDrawingServices(Engine::Scope::Builder& builder);

}  // namespace App::FreeDrawing
