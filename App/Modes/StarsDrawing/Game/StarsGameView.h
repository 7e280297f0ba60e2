#pragma once
#include "App/Modes/StarsDrawing/Game/Palette/ColorPaletteView.h"
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/PaintingScreen/GameView.h"

namespace App::StarsDrawing {

// The buttons around the sky.
class StarsGameView : public PaintingScreen::GameView {
 public:
  Required<PaintingScreen::UndoButton> _undoButton{*this, "_undoButton"};
  Required<PaintingScreen::ClearButton> _clearButton{*this, "_clearButton"};
  Required<ColorPaletteView> _colorPaletteView{*this, "_colorPaletteView"};

  void ShowUIForDrawingState() {
    _undoButton->Show(true);
    _clearButton->Hide(true);
    _colorPaletteView->Show();
  }
  void HideButtons() {
    _undoButton->Hide(true);
    _clearButton->Hide(true);
    _colorPaletteView->Hide();
  }

 protected:
  void TellBackClick() override {}  // here, the statistics don't count it
};

}  // namespace App::StarsDrawing
