#include "App/ThenColor/RestartImages.h"

#include "App/Menus/CardsGallery/GalleryCardView.h"

namespace App::ThenColor {

Task<PaintingScreen::RestartPopupViewData> RestartImages::GetViewData() {
  const Menus::CardDataBase& card = _picture.Card();
  const auto drawing = MakeShared<Texture>(_progress.TakeSnapshot());
  co_return PaintingScreen::RestartPopupViewData{
      card.Icon(), Menus::GalleryCardView::PageFor(card.Icon()->PixelSize(), MakeShared<Sprite>(drawing))};
}

}  // namespace App::ThenColor
