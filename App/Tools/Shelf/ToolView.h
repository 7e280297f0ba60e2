#pragma once
#include "App/Tools/Shelf/LayeredPicture.h"
#include "UI/UI.h"

namespace App::Tools {

// A tool that stands on its board, in the colour that was last chosen for it.
class ToolView : public UI::Element<ToolView> {
 public:
  Event<> selected;

  Required<UI::Button> toolButton{*this, "toolButton"};
  Ref<SceneObject> selectedMark;
  Ref<SceneObject> picture;  // rises when it is chosen
  std::vector<FillLayer> fills;
  std::vector<StrokeLayer> strokes;
  std::vector<Ref<UI::Image>> shadows, glares;
  float shineTileScale = 1.6f, patternShineTileScale = 2.45f;
  float rise = 34;

  void SetColorData(const DippedTool& tool);
  void SetupButtonListener();
  void SetSelected(bool isSelected);

  void OnDestroyed() override { selected.Clear(); }

 private:
  void RaiseSelected() { selected(); }
  float TileScaleFor(const DippedTool& tool) const;
};

// The tool's picture, upright, whose colour layers go to the view.
SceneObject& AddToolPicture(UI::Parent parent, ToolType type, float size, ToolView& view);

// The tool as a button.
ToolView& AddToolView(UI::Parent parent, ToolType type);

}  // namespace App::Tools
