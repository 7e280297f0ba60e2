#pragma once
#include <functional>
#include <vector>

#include "Scene/SceneObject.h"

namespace App::Tools {

// Templates of tool objects, one for each tool.
struct BrushSet {
  struct Template {
    std::string name;
    Engine::SceneObject::Builder build;
  };
  std::vector<Template> Tools;
};

// Painting with the graphics device's ordinary means.
BrushSet MakeDefaultBrushes();
// Painting with compute shaders.
BrushSet MakeComputeBrushes();

struct BrushSets {
  std::function<BrushSet()> DefaultBrushes = MakeDefaultBrushes;
  std::function<BrushSet()> ComputeBrushes = MakeComputeBrushes;
};

}  // namespace App::Tools
