#include "App/Tools/Brushes/ToolsSwitcher.h"

namespace App::Tools {

void ToolsSwitcher::AddTools() {
  for (const BrushSet::Template& tool : _brushes->tools) Object().AddChild(tool.name, tool.build);
}

void ToolsSwitcher::OnEnabled() {
  _toolDataHolder->updated.Add(*this, &ToolsSwitcher::FollowHolder);
  _size->changed.Add(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
  if (_size->Value() > 0) ChangeDrawingToolsSize(_size->Value());
}

void ToolsSwitcher::OnDisabled() {
  _toolDataHolder->updated.Remove(*this, &ToolsSwitcher::FollowHolder);
  _size->changed.Remove(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
}

void ToolsSwitcher::FollowHolder() {
  if (_toolDataHolder->HasCurrentTool()) ChangeTool(*_toolDataHolder->CurrentTool());
}

void ToolsSwitcher::ChangeTool(const DippedTool& tool) {
  SetTool(tool.type);
  if (!_currentTool) return;
  _rainbow->changeMultiplier = _toolDataHolder->Palettes().Of(tool.type).rainbowChangeMultiplier;
  _currentTool->Object().SetActive(true);
  ChangeBrushColor(tool);
  onToolSwitched(*_currentTool);
}

void ToolsSwitcher::ChangeBrushColor(const DippedTool& tool) {
  const Shared<Texture> texture = tool.pattern ? tool.pattern->GetTexture() : nullptr;
  if (texture) texture->SetWrap(Wrap::Repeat);
  if (_currentTool) _currentTool->SetColor(tool.paint, _rainbow, texture);
}

void ToolsSwitcher::SetTool(ToolType type) {
  DisableAllTools();
  for (const auto& child : Object().Children())
    if (Tool* tool = child->GetComponent<Tool>(); tool && tool->type == type) _currentTool = tool;
}

void ToolsSwitcher::DisableAllTools() {
  for (const auto& child : Object().Children()) child->SetActive(false);
}

void ToolsSwitcher::ChangeDrawingToolsSize(float size) {
  for (const auto& child : Object().Children()) {
    const Tool* tool = child->GetComponent<Tool>();
    auto* painter = child->GetComponent<DecalPainter>();
    if (tool && painter && IsOfDrawingStage(tool->type)) painter->radius = size;
  }
}

}  // namespace App::Tools
