#pragma once
#include "Injection/Scope.h"

namespace App::GameHost {

// The scene "Game": nothing but the blocker of touches and what runs the chosen mode.
void DefineGameScene();

// What menus and games share for the whole run: the choice of a game and its stages.
void RegisterGameServices(Engine::Scope::Builder& builder);

}  // namespace App::GameHost
