#include "App/Tools/ToolVisualData.h"

#include <algorithm>

namespace App::Tools {

const ToolVisual& ToolVisualData::Get(ToolType type) const {
  const auto found = std::ranges::find(VisualDataCollection, type, &ToolVisual::Type);
  if (found == VisualDataCollection.end()) throw Engine::Failure("no button for the tool " + NameOf(type));
  return *found;
}

bool GameToolsSetup::Has(ToolType type) const {
  return std::ranges::find(ToolTypes, type) != ToolTypes.end();
}

GameToolsSetup GameToolsSetup::All() {
  GameToolsSetup setup;
  for (int type = int(ToolType::DrawMarker); type <= int(ToolType::DrawPattern); ++type)
    setup.ToolTypes.push_back(ToolType(type));
  return setup;
}

}  // namespace App::Tools
