#pragma once
#include "App/PaintingScreen/Buttons/UndoButton.h"
#include "App/PaintingScreen/ClearProgress/ClearProgressService.h"
#include "App/PaintingScreen/GameView.h"

namespace App::PaintingScreen {

// The buttons around a canvas. Modes that show more derive from it.
class PaintingGameView : public GameView {
 public:
  Event<> onUndoButtonClick, onClearProgressClick;

  Required<UndoButton> undoButton{*this, "undoButton"};

  void OnCreated() override;
  void OnStart() override;
  void OnUpdate() override;

 protected:
  Needs<UndoButtonService> _undoService{*this};
  Needs<ClearProgressService> _clearProgressService{*this};

 private:
  void HandleUndoClick() { onUndoButtonClick(); }
  void HandleClearClick() { onClearProgressClick(); }
};

}  // namespace App::PaintingScreen
