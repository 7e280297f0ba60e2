#pragma once
#include "App/Modes/DotToDot/Game/Picture/DotToDotPictureHolder.h"
#include "App/ThenColor/ThenColorGameController.h"

namespace App::DotToDot {

// Dots to join, see DotToDotJoiningStage, and then a picture to colour.
class DotToDotGameController : public ThenColor::ThenColorGameController {
 public:
  void Initialize() override;
  Task<> HandleGameLoopAsync(CancellationToken token) override;
  // Fingers that join dots don't paint.
  void Tick() override;
  bool IsUserDrawing() const override {
    return _stages->IsColoring() && PaintingGameController::IsUserDrawing();
  }
  void CompleteGame() override;

 protected:
  Task<> ShowPictureAsync(CancellationToken token) override;
  Task<> SaveOnLeaving() override;

 private:
  Needs<DotToDotPictureHolder> _pictureHolder{*this};
  Needs<ThenColor::FirstStage> _connecting{*this};
  Needs<ThenColor::ThenColorProgress> _connectionProgress{*this};
};

}  // namespace App::DotToDot
