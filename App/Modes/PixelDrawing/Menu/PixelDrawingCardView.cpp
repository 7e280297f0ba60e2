#include "App/Modes/PixelDrawing/Menu/PixelDrawingCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Core/Log.h"
#include "Scene/Templates.h"

namespace App::PixelDrawing {
namespace {

void BuildCard(SceneObject& card) {
  auto& self = card.AddComponent<PixelDrawingCardView>();
  Menus::FillFramedCard(card, self);
  self._defaultIconImage->KeepProportions();
  self._loadedIconImage->KeepProportions();
}

}  // namespace

// What can't be read just now must not keep the child from the other pictures.
void PixelDrawingCardView::LoadIcon(const Menus::ICardData& data) try {
  _defaultIconImage->SetSprite(data.Icon());
  PixelImageSaveData saved = _saveService->LoadImage(data.FileName());
  if (!saved.IsFullyPainted) return;
  _loadedIconImage->SetSprite(dynamic_cast<const PixelDrawingCardData&>(data).ColorIcon());
  _loadedIconImage->Object().SetActive(true);
  if (!std::exchange(saved.IsRecentlyPainted, false)) return;
  _saveService->SaveImage(saved).Forget();
  PlayAnimationOfColorImageAppearing();
} catch (const Failure& failure) {
  Log::Warning("It can't be told whether " + data.FileName() + " is finished: " + failure.what());
}

void PixelDrawingCardView::PlayAnimationOfColorImageAppearing() {
  _loadedIconImage->SetAlpha(0);
  _sounds->PlaySound_MenuIconPainting();
  Sequence(Object())
      .Append(ScaleTo(Object(), _squashScale, _squashDuration).Ease(Ease::InOutSine))
      .Append(ScaleTo(Object(), 1, _bounceDuration).Ease(Ease::OutBack))
      .Join(ShakeRotation(Object(), _shakeStrength, _shakeDuration, _shakeVibrato, false))
      .Join(ShakePosition(Object(), {_shakeStrength, _shakeStrength}, _shakeDuration, _shakeVibrato))
      .Join(UI::FadeTo(*_loadedIconImage, 1, _fadeDuration))
      .Call([this] { _defaultIconImage->Hide(); });
}

void DefinePixelDrawingCard() { Templates::Current().Define("PixelDrawingCard", BuildCard); }

}  // namespace App::PixelDrawing
