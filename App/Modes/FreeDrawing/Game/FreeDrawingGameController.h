#pragma once
#include "App/Modes/FreeDrawing/Content/ChosenSheet.h"
#include "App/PaintingScreen/PaintingGameController.h"

namespace App::FreeDrawing {

// Painting on an empty sheet.
class FreeDrawingGameController : public PaintingScreen::PaintingGameController {
 public:
  Task<> HandleGameLoopAsync(CancellationToken token) override {
    _commonSounds->PlaySound_WhooshZoomIn();
    return PaintingGameController::HandleGameLoopAsync(token);
  }

 protected:
  bool StartsWhenPlayable() const override { return true; }
};

}  // namespace App::FreeDrawing
