#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingCards.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingGameSounds.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingSaveService.h"

namespace App::PixelDrawing {

// A picture's card, grey until the picture is finished. The colours fade in when the child first sees it
// after that.
class PixelDrawingCardView : public Menus::GalleryCardView {
 public:
  float fadeDuration = 1;
  float squashScale = 0.6f, squashDuration = 0.4f, bounceDuration = 0.6f;
  float shakeDuration = 0.4f, shakeStrength = 15;
  int shakeVibrato = 15;

 protected:
  void LoadIcon(const Menus::ICardData& data) override;

 private:
  void PlayAnimationOfColorImageAppearing();

  Needs<PixelDrawingSaveService> _saveService{*this};
  Needs<PixelDrawingGameSounds> _sounds{*this};
};

// The template "PixelDrawingCard".
void DefinePixelDrawingCard();

}  // namespace App::PixelDrawing
