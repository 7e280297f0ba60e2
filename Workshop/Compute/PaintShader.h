#pragma once
#include <string>

#include "Graphics/ComputeShader.h"

namespace Workshop {

// A way to blend dabs, by the name of its kernel.
struct BlendModeDefinition {
  std::string kernelName = "Normal";
};

// Paints one dab: reads "Source", writes "Destination". Set "_BrushShape", "_WorldMask" and "paramsBuffer".
Engine::Shared<Engine::ComputeShader> MakePaintShader();

}  // namespace Workshop
