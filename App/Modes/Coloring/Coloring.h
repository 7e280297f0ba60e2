#pragma once
#include "Injection/Scope.h"

namespace App::Coloring {

// The colouring mode: its gallery, the scene "ColoringMenu", and its game "Coloring".
void DefineColoring();

// What the gallery hands to the game.
void RegisterColoringServices(Engine::Scope::Builder& builder);

}  // namespace App::Coloring
