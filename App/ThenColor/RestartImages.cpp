#include "App/ThenColor/RestartImages.h"

#include "App/Menus/CardsGallery/GalleryCardView.h"

namespace App::ThenColor {

Task<PaintingScreen::RestartPopupViewData> RestartImages::GetViewData() {
  const auto drawing = MakeShared<Texture>(_progress.TakeSnapshot());
  co_return PaintingScreen::RestartPopupViewData{
      _picture.Icon(),
      Menus::GalleryCardView::PageFor(_picture.Icon()->PixelSize(), MakeShared<Sprite>(drawing))};
}

}  // namespace App::ThenColor
