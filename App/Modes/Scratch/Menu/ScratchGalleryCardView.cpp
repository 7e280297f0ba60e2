#include "App/Modes/Scratch/Menu/ScratchGalleryCardView.h"

#include "Scene/Templates.h"
#include "Storage/Folders.h"
#include "UI/UI.h"

namespace App::Scratch {
namespace {

constexpr Vec2 PictureSize{480, 360};

// A photo in its frame.
void BuildCard(SceneObject& card) {
  UI::Image& frame = card.AddComponent<UI::Image>().Sprite("UI/CardFrame");
  UI::Image& window = UI::AddImage(card, "Window", "UI/CardWindow").Untouchable().At(0, 5);
  window.Size(PictureSize + Vec2{28, 28});

  auto& self = card.AddComponent<ScratchGalleryCardView>();
  self._button = UI::MakeButton(frame).PressedScale(0.95f);
  self._defaultIconImage = UI::AddImage(window, "Icon").Untouchable().Size(PictureSize);
  self._previousIcon = UI::AddImage(window, "Previous").Untouchable().Size(PictureSize).Hide();
  self._loadedIconImage = UI::AddImage(window, "Drawing").Untouchable().Size(PictureSize).Hide();
  self._rect = UI::RectOf(card);
}

}  // namespace

void ScratchGalleryCardView::LoadIcon(const Menus::ICardData& data) {
  const Path folder = Folders::Current().Saves(_gameKeyProvider->GameKey(), data.FileName());
  _defaultIconImage->SetSprite(data.Icon());
  LoadPreviousIconAsync(folder / "icon_previous.png", Lifetime()).Forget();
  if (_drawnImagesService->HasDrawnImage(folder / "icon.png"))
    LoadIconAsync(folder / "icon.png", Lifetime()).Forget();
}

Task<> ScratchGalleryCardView::LoadPreviousIconAsync(Path path, CancellationToken token) {
  if (!_drawnImagesService->HasDrawnImage(path)) co_return;
  const Shared<Sprite> drawing = co_await _drawnImagesService->LoadImageFromPathAsync(path, token);
  token.ThrowIfCancelled();
  if (!drawing) co_return;
  _previousIcon->SetSprite(PageFor(*_previousIcon, drawing));
  _previousIcon->Object().SetActive(true);
}

void DefineScratchCard() { Templates::Current().Define("ScratchCard", BuildCard); }

}  // namespace App::Scratch
