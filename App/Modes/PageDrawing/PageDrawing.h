#pragma once
#include "Injection/Scope.h"

namespace App::PageDrawing {

// The mode in which characters are drawn and come alive: its game "DoodleSheets".
void DefinePageDrawing();

// What menus hand to the game, and the progress of each character.
void RegisterPageDrawingServices(Engine::Scope::Builder& builder);

}  // namespace App::PageDrawing
