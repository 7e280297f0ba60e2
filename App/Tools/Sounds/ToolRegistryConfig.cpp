#include "App/Tools/Sounds/ToolRegistryConfig.h"

#include "Core/Failure.h"

namespace App::Tools {

void ToolRegistryConfig::Initialize() {
  _toolsDataByType.clear();
  for (ToolConfig& tool : _tools)
    if (!_toolsDataByType.emplace(tool.toolType, &tool).second)
      throw Failure("the tool " + NameOf(tool.toolType) + " is in the registry twice");
}

ToolConfig* ToolRegistryConfig::GetConfigFor(ToolType toolType) {
  const auto found = _toolsDataByType.find(toolType);
  return found != _toolsDataByType.end() ? found->second : nullptr;
}

void ToolRegistryConfig::MakeSteady() {
  for (ToolConfig& tool : _tools)
    for (DrawingSoundInfo& sound : tool.drawingSounds) sound.isDynamic = false;
}

ToolRegistryConfig MakeStandardToolRegistry() {
  const std::pair<ToolType, const char*> sounds[] = {
      {ToolType::DrawMarker, "ToolMarker"}, {ToolType::Brush, "ToolBrush"},
      {ToolType::Eraser, "ToolEraser"},     {ToolType::Fill, "ToolFill"},
      {ToolType::Marker, "ToolMarker"},     {ToolType::Pattern, "ToolPattern"},
      {ToolType::Pencil, "ToolPencil"},     {ToolType::Shine, "ToolShine"},
      {ToolType::DrawShine, "ToolShine"},   {ToolType::DrawPattern, "ToolPattern"}};
  std::vector<ToolConfig> tools;
  for (const auto& [type, clip] : sounds) {
    DrawingSoundInfo sound{std::string("Sounds/") + clip};
    sound.loopSound.group = "Drawing";
    sound.loopSound.loop = true;
    sound.loopSound.fadeIn = sound.loopSound.fadeOut = 0.04f;
    tools.push_back({.toolType = type, .drawingSounds = {sound}});
  }
  return ToolRegistryConfig(std::move(tools));
}

}  // namespace App::Tools
