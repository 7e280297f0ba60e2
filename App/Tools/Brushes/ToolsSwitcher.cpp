#include "App/Tools/Brushes/ToolsSwitcher.h"

namespace App::Tools {

void ToolsSwitcher::Inject(ToolDataHolder& toolDataHolder, IToolSizeProvider& toolSizeProvider) {
  toolDataHolder_ = toolDataHolder;
  toolSizeProvider_ = &toolSizeProvider;
  rainbow_->gradient = gradient;
  rainbow_->changeMultiplier = changeMultiplier;
}

void ToolsSwitcher::OnEnabled() {
  toolDataHolder_->Updated.Add(*this, &ToolsSwitcher::FollowHolder);
  ToolSize& size = toolSizeProvider_->ToolSize();
  size.Changed.Add(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
  if (size.Value() > 0) ChangeDrawingToolsSize(size.Value());
}

void ToolsSwitcher::OnDisabled() {
  if (toolDataHolder_) toolDataHolder_->Updated.Remove(*this, &ToolsSwitcher::FollowHolder);
  toolSizeProvider_->ToolSize().Changed.Remove(*this, &ToolsSwitcher::ChangeDrawingToolsSize);
}

void ToolsSwitcher::FollowHolder() {
  if (toolDataHolder_->HasCurrentTool()) ChangeTool(*toolDataHolder_->CurrentTool());
}

void ToolsSwitcher::ChangeTool(const ToolDataset& tool) {
  SetTool(tool.CurrentToolType);
  if (!currentTool_) return;
  const ToolColorData* colors = toolDataHolder_->ToolData();
  if (const ToolPaletteByType* palette = colors ? colors->Find(tool.CurrentToolType) : nullptr)
    rainbow_->changeMultiplier = int(palette->RainbowChangeMultiplier);
  currentTool_->Object().SetActive(true);
  ChangeBrushColor(tool);
  OnToolSwitched(*currentTool_);
}

void ToolsSwitcher::ChangeBrushColor(const ToolDataset& tool) {
  const Shared<Texture> texture = tool.PatternSprite ? tool.PatternSprite->GetTexture() : nullptr;
  if (texture) texture->SetWrap(Wrap::Repeat);
  if (currentTool_) currentTool_->SetColor(tool.DrawingColor, rainbow_, texture);
}

void ToolsSwitcher::SetTool(ToolType type) {
  DisableAllTools();
  for (const auto& child : Object().Children())
    if (Tool* tool = child->GetComponent<Tool>(); tool && tool->type == type) currentTool_ = tool;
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
