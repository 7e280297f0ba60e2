#pragma once
#include "Injection/Scope.h"

namespace App::Tools {

// For every painting scene: the tool in hand, and the app's colours for it.
void BindPaintingToolServices(Engine::Scope::Builder& builder);

// Services of the tools that live as long as the app: they make the shines and tell the statistics.
void BindToolServicesOfApp(Engine::Scope::Builder& builder);

}  // namespace App::Tools
