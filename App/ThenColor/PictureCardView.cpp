#include "App/ThenColor/PictureCardView.h"

#include "App/Menus/CardsGallery/GalleryMenu.h"
#include "Storage/Folders.h"

namespace App::ThenColor {

void PictureCardView::LoadIcon(const Menus::ICardData& data) {
  const Path folder = Folders::Current().Saves(_mode->saves, data.FileName());
  _defaultIconImage->SetSprite(data.Icon());
  LoadPreviousIconAsync(folder / "icon_previous.png", Lifetime()).Forget();
  if (_drawnImagesService->MayHaveDrawnImage(folder / "icon.png"))
    LoadIconAsync(folder / "icon.png", Lifetime()).Forget();
}

Task<> PictureCardView::LoadPreviousIconAsync(Path path, CancellationToken token) {
  if (!_drawnImagesService->MayHaveDrawnImage(path)) co_return;
  const Shared<Sprite> drawing = co_await _drawnImagesService->LoadImageFromPathAsync(path, token);
  token.ThrowIfCancelled();
  if (!drawing) co_return;
  _previousIcon->SetSprite(PageFor(_previousIcon->Box().Size(), drawing));
  _previousIcon->Object().SetActive(true);
}

// The drawing before lies between the picture's icon and the new one.
void FillPictureCard(SceneObject& card, PictureCardView& view) {
  Menus::FillFramedCard(card, view);
  UI::Image& drawing = *view._loadedIconImage;
  view._previousIcon = UI::AddImage(*drawing.Object().Parent(), "Previous").Untouchable().Stretch(14).Hide();
  drawing.Object().SetAsLastSibling();
}

}  // namespace App::ThenColor
