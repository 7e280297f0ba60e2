#include "App/Tools/Palettes/ToolPalettes.h"

#include <algorithm>

#include "Core/Failure.h"

namespace App::Tools {

const Swatch* ToolPalette::Find(int id) const {
  const auto found = std::ranges::find(swatches, id, &Swatch::id);
  return found == swatches.end() ? nullptr : &*found;
}

const ToolPalette& ToolPalettes::Of(ToolType type) const {
  const auto found = tools.find(type);
  if (found == tools.end()) throw Failure("no palette for the tool " + NameOf(type));
  return found->second;
}

ToolType ToolPalettes::FirstTool(ToolsState state) const {
  if (state == ToolsState::None) throw Failure("no tool is the first one where no shelf is out");
  return state == ToolsState::Drawing ? drawingTool : coloringTool;
}

}  // namespace App::Tools
