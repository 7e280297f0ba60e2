#include "App/ThenColor/RestartImages.h"

#include "App/Menus/CardsGallery/GalleryCardView.h"

namespace App::ThenColor {

Task<PaintingScreen::RestartPopupViewData> RestartImages::GetViewData() {
  _view.PrepareStrokeToSnapshot(_canvas.PaitablesContainer());
  const Menus::CardDataBase& card = _picture.Card();
  const auto drawing =
      MakeShared<Texture>(Painting::SnapshotHelper::TakeSnapshot(_canvas, _snapshotService, card.FileName()));
  co_return PaintingScreen::RestartPopupViewData{
      card.Icon(), Menus::GalleryCardView::PageFor(card.Icon()->PixelSize(), MakeShared<Sprite>(drawing))};
}

}  // namespace App::ThenColor
