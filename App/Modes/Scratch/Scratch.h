#pragma once
#include "Injection/Scope.h"

namespace App::Scratch {

// The scratch mode: its gallery, the scene "ScratchMenu", and its game "Scratch".
void DefineScratch();

// What the gallery hands to the game.
void RegisterScratchServices(Engine::Scope::Builder& builder);

}  // namespace App::Scratch
