#pragma once
#include <vector>

#include "App/Tools/ToolType.h"
#include "Scene/SceneObject.h"

namespace App::Tools {

// A tool's button among the instruments: its builder makes an object with a ToolView.
struct ToolVisual {
  ToolType Type = ToolType::Brush;
  Engine::SceneObject::Builder Template;
};

struct ToolVisualData {
  std::vector<ToolVisual> VisualDataCollection;
  const ToolVisual& Get(ToolType type) const;  // must be there
};

// The tools that a game offers.
struct GameToolsSetup {
  std::vector<ToolType> ToolTypes;
  bool Has(ToolType type) const;
  static GameToolsSetup All();
};

}  // namespace App::Tools
