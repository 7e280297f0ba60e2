#include "App/Modes/PixelDrawing/Menu/PixelDrawingCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Core/Log.h"
#include "Scene/Templates.h"

namespace App::PixelDrawing {
namespace {

void BuildCard(SceneObject& card) {
  auto& self = card.AddComponent<PixelDrawingCardView>();
  Menus::FillFramedCard(card, self);
  self.defaultIconImage->KeepProportions();
  self.loadedIconImage->KeepProportions();
}

}  // namespace

// What can't be read just now must not keep the child from the other pictures.
void PixelDrawingCardView::LoadIcon(const Menus::ICardData& data) try {
  defaultIconImage->SetSprite(data.Icon());
  PixelImageSaveData saved = _saveService->LoadImage(data.FileName());
  if (!saved.isFullyPainted) return;
  loadedIconImage->SetSprite(dynamic_cast<const PixelDrawingCardData&>(data).ColorIcon());
  loadedIconImage->Object().SetActive(true);
  if (!std::exchange(saved.isRecentlyPainted, false)) return;
  _saveService->SaveImage(saved).Forget();
  PlayAnimationOfColorImageAppearing();
} catch (const Failure& failure) {
  Log::Warning("It can't be told whether " + data.FileName() + " is finished: " + failure.what());
}

void PixelDrawingCardView::PlayAnimationOfColorImageAppearing() {
  loadedIconImage->SetAlpha(0);
  _sounds->PlaySound_MenuIconPainting();
  Sequence(Object())
      .Append(ScaleTo(Object(), squashScale, squashDuration).Ease(Ease::InOutSine))
      .Append(ScaleTo(Object(), 1, bounceDuration).Ease(Ease::OutBack))
      .Join(ShakeRotation(Object(), shakeStrength, shakeDuration, shakeVibrato, false))
      .Join(ShakePosition(Object(), {shakeStrength, shakeStrength}, shakeDuration, shakeVibrato))
      .Join(UI::FadeTo(*loadedIconImage, 1, fadeDuration))
      .Call([this] { defaultIconImage->Hide(); });
}

void DefinePixelDrawingCard() { Templates::Current().Define("PixelDrawingCard", BuildCard); }

}  // namespace App::PixelDrawing
