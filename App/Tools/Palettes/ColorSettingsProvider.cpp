#include "App/Tools/Palettes/ColorSettingsProvider.h"

#include <algorithm>

#include "Core/Failure.h"

namespace App::Tools {

const PackColorsSettings* ColorSettingsProvider::GetSettings(PackType packType) const {
  const auto found = std::ranges::find(packsSettings, packType, &PackColorsSettings::Type);
  return found == packsSettings.end() ? nullptr : &*found;
}

const PackColorsSettings& ColorSettingsProvider::SettingsOf(PackType packType) const {
  const PackColorsSettings* settings = GetSettings(packType);
  if (!settings || !settings->ColorData)
    throw Failure("no colours for the pack type " + std::to_string(int(packType)));
  return *settings;
}

const ToolColorData& ColorSettingsProvider::GetData(PackType packType) const {
  return *SettingsOf(packType).ColorData;
}

ToolType ColorSettingsProvider::GetDefaultTool(PackType packType, ToolsState state) const {
  if (state == ToolsState::Drawing) return SettingsOf(packType).DefaultDrawingTool;
  if (state == ToolsState::Coloring) return SettingsOf(packType).DefaultColoringTool;
  throw Failure("ColorSettingsProvider GetDefaultTool");
}

}  // namespace App::Tools
