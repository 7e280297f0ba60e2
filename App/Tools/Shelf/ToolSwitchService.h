#pragma once
#include "App/Tools/Shelf/PaintShelf.h"

namespace App::Tools {

// A painting scene's two shelves, of which at most one is out.
class ToolSwitchService : public Component {
 public:
  Required<UI::CanvasGroup> canvasGroup{*this, "canvasGroup"};
  Required<PaintShelf> toolsDrawing{*this, "toolsDrawing"}, toolsColoring{*this, "toolsColoring"};

  Task<> ShowDrawingAsync(CancellationToken token) { return ShowAsync(token, ToolsState::Drawing); }
  Task<> ShowColoringAsync(CancellationToken token) { return ShowAsync(token, ToolsState::Coloring); }
  Task<> HideDrawingAsync(CancellationToken token) { return HideAsync(token, ToolsState::Drawing); }
  Task<> HideColoringAsync(CancellationToken token) { return HideAsync(token, ToolsState::Coloring); }
  Task<> HideAllAsync(CancellationToken token) { return HideAsync(token, _state); }
  void PreSetDefaultTool(ToolsState state);

 private:
  PaintShelf& ShelfOf(ToolsState state) const {
    return state == ToolsState::Drawing ? *toolsDrawing : *toolsColoring;
  }
  Task<> ShowAsync(CancellationToken token, ToolsState state);
  Task<> HideAsync(CancellationToken token, ToolsState state);
  void SetTouchable(bool isTouchable);

  ToolsState _state = ToolsState::None;
};

}  // namespace App::Tools
