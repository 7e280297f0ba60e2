#include "App/Modes/StarsDrawing/Menu/StarsDrawingCardView.h"

#include "Scene/Templates.h"
#include "Storage/Folders.h"
#include "UI/UI.h"

namespace App::StarsDrawing {
namespace {

constexpr float PictureSize = 456;
constexpr float Highest = -64, Lower = 330;       // where they hang
constexpr float Sway = 1.6f, SwaySeconds = 2.6f;  // degrees

UI::Image& AddDrawing(UI::Image& medal) {
  auto& window = UI::Add<UI::Mask>(medal, "Window").Stretch();
  window.shape = UI::SpriteNamed("Menus/StarsCardWindow");
  UI::Image& drawing = UI::AddImage(window, "Drawing").Untouchable().Stretch().Hide();
  UI::AddImage(drawing, "Ring", "Menus/StarsCardRing").Untouchable();
  return drawing;
}

void BuildCard(SceneObject& card) {
  UI::RectOf(card);  // the place in the row, wherever it hangs
  auto& self = card.AddComponent<StarsDrawingCardView>();
  UI::Image& medal = UI::AddImage(card, "Medal", "Menus/StarsCard").HitAlpha(0.1f).Dock(UI::Top);
  UI::AddImage(medal, "Thread", "Menus/StarsCardThread").Untouchable().Anchor(UI::Top).Pivot(UI::Bottom);
  self._rect = medal.Box();
  self._button = UI::MakeButton(medal).PressedScale(0.94f);
  self._defaultIconImage = UI::AddImage(medal, "Icon").Untouchable().Size(PictureSize, PictureSize).Hide();
  self._loadedIconImage = AddDrawing(medal);
  self._clouds = UI::AddImage(medal, "Clouds", "Menus/StarsCardClouds").Untouchable().Hide().Object();
}

}  // namespace

void StarsDrawingCardView::Hang(int place) {
  const bool isHigh = place % 2 == 0;
  const float way = isHigh ? Sway : -Sway;
  _rect->At({0, isHigh ? Highest : Highest - Lower});
  _rect->Object().Place().SetLocalRotation(-way);
  RotateTo(_rect->Object(), way, SwaySeconds).Ease(Ease::InOutSine).Loops(-1, Loop::Yoyo);
}

Task<> StarsDrawingCardView::ShowPictureAsync(CancellationToken token) {
  const Path drawing = Folders::Current().Saves(GameKey, Data().FileName()) / "icon.png";
  if (!_drawnImagesService->HasDrawnImage(drawing)) co_return co_await ShowCharacterAsync(token);
  LoadIconAsync(drawing, token).Forget();
}

// A damaged drawing is none.
Task<> StarsDrawingCardView::LoadIconAsync(Path path, CancellationToken token) {
  co_await GalleryCardView::LoadIconAsync(path, token);
  if (!_loadedIconImage->Object().IsActiveSelf()) co_await ShowCharacterAsync(token);
}

Task<> StarsDrawingCardView::ShowCharacterAsync(CancellationToken token) {
  const auto& character = dynamic_cast<const StarsDrawingMenuCardViewData&>(Data());
  const Shared<Sprite> picture = co_await _loader->LoadFromBundle(character, token);
  token.ThrowIfCancelled();
  _clouds->SetActive(!picture);
  _defaultIconImage->SetSprite(picture);
  _defaultIconImage->Object().SetActive(picture != nullptr);
}

void StarsDrawingCardView::TryAgain() {
  if (HasTweens(*_clouds)) return;
  PunchPosition(*_clouds, {30, 0}, 0.6f, 6);
  ShowCharacterAsync(Lifetime()).Forget();
}

void DefineStarsCard() { Templates::Current().Define("StarsDrawingCard", BuildCard); }

}  // namespace App::StarsDrawing
