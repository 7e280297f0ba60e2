#include "App/Tools/Brushes/ToolsSwitcher.h"

namespace App::Tools {

void ToolsSwitcher::Inject(ToolDataHolder& toolDataHolder, IToolSizeProvider& toolSizeProvider) {
  _toolDataHolder = toolDataHolder;
  _toolSizeProvider = &toolSizeProvider;
  _rainbow->gradient = gradient;
  _rainbow->changeMultiplier = changeMultiplier;
}

void ToolsSwitcher::OnEnabled() {
  _toolDataHolder->Updated.Add(*this, &ToolsSwitcher::FollowHolder);
  ToolSize& size = _toolSizeProvider->ToolSize();
  size.Changed.Add(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
  if (size.Value() > 0) ChangeDrawingToolsSize(size.Value());
}

void ToolsSwitcher::OnDisabled() {
  if (_toolDataHolder) _toolDataHolder->Updated.Remove(*this, &ToolsSwitcher::FollowHolder);
  _toolSizeProvider->ToolSize().Changed.Remove(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
}

void ToolsSwitcher::FollowHolder() {
  if (_toolDataHolder->HasCurrentTool()) ChangeTool(*_toolDataHolder->CurrentTool());
}

void ToolsSwitcher::ChangeTool(const ToolDataset& tool) {
  SetTool(tool.CurrentToolType);
  if (!_currentTool) return;
  const ToolColorData* colors = _toolDataHolder->ToolData();
  if (const ToolPaletteByType* palette = colors ? colors->Find(tool.CurrentToolType) : nullptr)
    _rainbow->changeMultiplier = int(palette->RainbowChangeMultiplier);
  _currentTool->Object().SetActive(true);
  ChangeBrushColor(tool);
  OnToolSwitched(*_currentTool);
}

void ToolsSwitcher::ChangeBrushColor(const ToolDataset& tool) {
  const Shared<Texture> texture = tool.PatternSprite ? tool.PatternSprite->GetTexture() : nullptr;
  if (texture) texture->SetWrap(Wrap::Repeat);
  if (_currentTool) _currentTool->SetColor(tool.DrawingColor, _rainbow, texture);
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
