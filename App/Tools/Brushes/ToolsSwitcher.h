#pragma once
#include "App/Tools/Brushes/BrushSet.h"
#include "App/Tools/Brushes/Tool.h"
#include "App/Tools/Brushes/ToolSize.h"
#include "App/Tools/Palettes/StandardPalettes.h"
#include "App/Tools/ToolDataHolder.h"

namespace App::Tools {

// Keeps the tool in hand active among the tools below its object, and dresses it in its colour. The rainbow
// goes on from tool to tool.
class ToolsSwitcher : public Component {
 public:
  Event<Tool&> onToolSwitched;

  Tool* CurrentTool() const { return _currentTool.Get(); }

  void AddTools();  // all of the BrushSet, also those that the game doesn't offer
  void ChangeTool(const DippedTool& tool);
  void ChangeBrushColor(const DippedTool& tool);
  void SetTool(ToolType type);  // one that isn't there leaves the last one in hand
  void DisableAllTools();
  void ChangeDrawingToolsSize(float size);  // those of the drawing stage

  void OnCreated() override { _rainbow->gradient = RainbowGradient(); }
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void FollowHolder();

  Needs<ToolDataHolder> _toolDataHolder{*this};
  Needs<ToolSize> _size{*this};
  Needs<BrushSet> _brushes{*this};
  Ref<Tool> _currentTool;
  Rainbow _rainbow = std::make_shared<RainbowColor>();
};

}  // namespace App::Tools
