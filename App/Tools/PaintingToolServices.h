#pragma once
#include "Injection/Scope.h"

namespace App::Tools {

// For every painting scene: the tool in hand, and the app's colours for it.
void BindPaintingToolServices(Engine::Scope::Builder& builder);

// What tools keep from scene to scene: the shines and what statistics need.
void BindToolServicesOfApp(Engine::Scope::Builder& builder);

}  // namespace App::Tools
