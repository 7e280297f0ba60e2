#pragma once
#include "App/Modes/FreeDrawing/Content/FreeDrawingContentService.h"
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
  std::string MenuScene() const override { return "FreeDrawingMenu"; }
  std::string AnalyticsName() const override { return _contentService->AnalyticsName(); }
  bool StartsWhenPlayable() const override { return true; }
  void SendStart() override { _analyticsSender->SendStartFreeDrawingGame(_contentService->FileName()); }
  void SendStop() override { _analyticsSender->SendStopFreeDrawingGame(_contentService->FileName()); }

 private:
  Needs<FreeDrawingContentService> _contentService{*this};
};

}  // namespace App::FreeDrawing
