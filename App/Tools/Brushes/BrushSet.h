#pragma once
#include <vector>

#include "Scene/SceneObject.h"

namespace App::Tools {

// Templates of tool objects, one for each tool.
struct BrushSet {
  struct Template {
    std::string name;
    Engine::SceneObject::Builder build;
  };
  std::vector<Template> tools;
};

BrushSet MakeDefaultBrushes();

}  // namespace App::Tools
