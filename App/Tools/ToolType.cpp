#include "App/Tools/ToolType.h"

#include <algorithm>
#include <array>

namespace App::Tools {

std::string NameOf(ToolType type) {
  static constexpr std::array Names = {"DrawMarker", "Brush",  "Eraser", "Fill",      "Marker",
                                       "Pattern",    "Pencil", "Shine",  "DrawShine", "DrawPattern"};
  return Names.at(std::size_t(type));
}

bool GameToolsSetup::Has(ToolType type) const {
  return std::ranges::find(toolTypes, type) != toolTypes.end();
}

GameToolsSetup GameToolsSetup::All() {
  GameToolsSetup setup;
  for (int type = int(ToolType::DrawMarker); type <= int(ToolType::DrawPattern); ++type)
    setup.toolTypes.push_back(ToolType(type));
  return setup;
}

}  // namespace App::Tools
