#pragma once
#include "App/Tools/Palettes/ColorSettingsProvider.h"
#include "App/Tools/ToolVisualData.h"
#include "Injection/Scope.h"

namespace App::Tools {

// For every painting scene. It also needs an IPackTypeProvider.
void BindPaintingToolServices(Engine::Scope::Builder& builder, ColorSettingsProvider& colorSettings,
                              ToolVisualData& toolVisualData);

// What tools keep from scene to scene: the shines and what statistics need.
void BindToolServicesOfApp(Engine::Scope::Builder& builder);

}  // namespace App::Tools
