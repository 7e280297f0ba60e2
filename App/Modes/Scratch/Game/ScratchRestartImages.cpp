#include "App/Modes/Scratch/Game/ScratchRestartImages.h"

#include "App/Menus/CardsGallery/GalleryCardView.h"

namespace App::Scratch {

Task<PaintingScreen::RestartPopupViewData> ScratchRestartImages::GetViewData() {
  _view.PrepareStrokeToSnapshot(_canvas.PaitablesContainer());
  const auto drawing = MakeShared<Texture>(
      Painting::SnapshotHelper::TakeSnapshot(_canvas, _snapshotService, _content.FileName()));
  const Shared<Sprite>& icon = _content.Data().Icon();
  co_return PaintingScreen::RestartPopupViewData{
      icon, Menus::GalleryCardView::PageFor(icon->PixelSize(), MakeShared<Sprite>(drawing))};
}

}  // namespace App::Scratch
