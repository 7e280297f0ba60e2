#include "App/Tools/ToolType.h"

#include <algorithm>
#include <array>

#include "Core/Failure.h"

namespace App::Tools {
namespace {

constexpr std::array Names = {"DrawMarker", "Brush",  "Eraser", "Fill",      "Marker",
                              "Pattern",    "Pencil", "Shine",  "DrawShine", "DrawPattern"};

}  // namespace

std::string NameOf(ToolType type) {
  if (std::size_t(type) >= Names.size())
    throw Engine::Failure("the tool " + std::to_string(int(type)) + " has no name");
  return Names[std::size_t(type)];
}

bool GameToolsSetup::Has(ToolType type) const {
  return std::ranges::find(toolTypes, type) != toolTypes.end();
}

GameToolsSetup GameToolsSetup::All() {
  GameToolsSetup setup;
  for (std::size_t type = 0; type < Names.size(); ++type) setup.toolTypes.push_back(ToolType(type));
  return setup;
}

}  // namespace App::Tools
