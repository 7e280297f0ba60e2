#pragma once
#include "App/Tools/Brushes/Tool.h"
#include "App/Tools/Brushes/ToolsSizeProvider.h"
#include "App/Tools/Palettes/StandardPalettes.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::Tools {

// Where a mode's tools are.
class IPaintingGameView {
 public:
  virtual ~IPaintingGameView() = default;
  virtual SceneObject& BrushesParent() = 0;
};

// Keeps the tool in hand active among the tools below its object, and dresses it in its colour. The rainbow
// goes on from tool to tool.
class ToolsSwitcher : public Component, public IPaintingGameView {
 public:
  Event<Tool&> OnToolSwitched;
  Gradient gradient = RainbowGradient();
  int changeMultiplier = 7;

  void Inject(ToolDataHolder& toolDataHolder, IToolSizeProvider& toolSizeProvider);

  Tool* CurrentTool() const { return _currentTool.Get(); }
  SceneObject& BrushesParent() override { return Object(); }

  void ChangeTool(const ToolDataset& tool);
  void ChangeBrushColor(const ToolDataset& tool);
  void SetTool(ToolType type);  // one that isn't there leaves the last one in hand
  void DisableAllTools();
  void ChangeDrawingToolsSize(float size);  // those of the drawing stage

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void FollowHolder();

  Ref<ToolDataHolder> _toolDataHolder;
  IToolSizeProvider* _toolSizeProvider = nullptr;
  Ref<Tool> _currentTool;
  Rainbow _rainbow = std::make_shared<RainbowColor>();
};

}  // namespace App::Tools
