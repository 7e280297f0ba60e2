#pragma once
#include "Injection/Scope.h"

namespace App::Mandala {

// The mandala mode: pictures in which every stroke is repeated by mirrors, the scene "MandalaMenu", and its
// game "Mandala".
void DefineMandala();

// What the menu hands to the game.
void RegisterMandalaServices(Engine::Scope::Builder& builder);

}  // namespace App::Mandala
