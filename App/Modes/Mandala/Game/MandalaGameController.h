#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "Graphics/SpriteRenderer.h"

namespace App::Mandala {

// Painting over a picture while mirrors repeat every stroke.
class MandalaGameController : public PaintingScreen::PaintingGameController {
 public:
  Required<SpriteRenderer> _mainImage{*this, "_mainImage"};

  Task<> HandleGameLoopAsync(CancellationToken token) override {
    _commonSounds->PlaySound_WhooshZoomIn();
    return PaintingGameController::HandleGameLoopAsync(token);
  }

 protected:
  std::string MenuScene() const override { return "MandalaMenu"; }
  std::string AnalyticsName() const override { return _contentService->Data().AnalyticsName(); }
  void SendStart() override { _analyticsSender->SendStartMandalaGame(AnalyticsName()); }
  void SendStop() override { _analyticsSender->SendStopMandalaGame(AnalyticsName()); }
  Task<> ShowPictureAsync(CancellationToken) override {
    _mainImage->SetSprite(_contentService->Data().Icon());
    co_return;
  }

 private:
  Needs<MandalaContentService> _contentService{*this};
};

}  // namespace App::Mandala
