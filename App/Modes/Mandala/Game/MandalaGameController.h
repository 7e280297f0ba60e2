#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "Graphics/SpriteRenderer.h"

namespace App::Mandala {

// Painting over a picture while mirrors repeat every stroke.
class MandalaGameController : public PaintingScreen::PaintingGameController {
 public:
  Required<SpriteRenderer> _mainImage{*this, "_mainImage"};
  // Leaves a round part of the page free, so that turned copies of a stroke never end at the page's edge.
  Required<SceneObject> _roundMat{*this, "_roundMat"};

  Task<> HandleGameLoopAsync(CancellationToken token) override {
    _commonSounds->PlaySound_WhooshZoomIn();
    return PaintingGameController::HandleGameLoopAsync(token);
  }

 protected:
  Task<> ShowPictureAsync(CancellationToken) override {
    const MandalaCardData& card = _contentService->Data();
    _mainImage->SetSprite(card.Page());
    _roundMat->SetActive(card.Mode >= MandalaMode::x6);
    co_return;
  }

 private:
  Needs<MandalaContentService> _contentService{*this};
};

}  // namespace App::Mandala
