#pragma once
#include "App/Modes/StarsDrawing/Game/Palette/ColorPaletteView.h"
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/PaintingScreen/GameView.h"

namespace App::StarsDrawing {

// The buttons around the sky.
class StarsGameView : public PaintingScreen::GameView {
 public:
  Required<PaintingScreen::UndoButton> undoButton{*this, "undoButton"};
  Required<PaintingScreen::ClearButton> clearButton{*this, "clearButton"};
  Required<ColorPaletteView> colorPaletteView{*this, "colorPaletteView"};

  void ShowUIForDrawingState() {
    undoButton->Show(true);
    clearButton->Hide(true);
    colorPaletteView->Show();
  }
  void HideButtons() {
    undoButton->Hide(true);
    clearButton->Hide(true);
    colorPaletteView->Hide();
  }

 protected:
  void TellBackClick() override {}  // here, the statistics don't count it
};

}  // namespace App::StarsDrawing
