#pragma once
#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/PaintingScreen/PaintingGameController.h"
#include "Graphics/SpriteRenderer.h"

namespace App::Mandala {

// Painting over a picture while mirrors repeat every stroke.
class MandalaGameController : public PaintingScreen::PaintingGameController {
 public:
  Required<SpriteRenderer> mainImage{*this, "mainImage"};
  // Leaves a round part of the page free, so that turned copies of a stroke never end at the page's edge.
  Required<SceneObject> roundMat{*this, "roundMat"};

  Task<> HandleGameLoopAsync(CancellationToken token) override {
    _commonSounds->PlaySound_WhooshZoomIn();
    return PaintingGameController::HandleGameLoopAsync(token);
  }

 protected:
  Task<> ShowPictureAsync(CancellationToken) override {
    const MandalaCardData& card = _chosen->Data();
    mainImage->SetSprite(card.Page());
    roundMat->SetActive(card.mode >= MandalaMode::x6);
    co_return;
  }

 private:
  Needs<ChosenMandala> _chosen{*this};
};

}  // namespace App::Mandala
