#include "App/Modes/Scratch/Game/ScratchRestartImages.h"

namespace App::Scratch {

// The snapshot is square with the page in its middle.
Task<PaintingScreen::RestartPopupViewData> ScratchRestartImages::GetViewData() {
  _view.PrepareStrokeToSnapshot(_canvas.PaitablesContainer());
  const auto drawing = MakeShared<Texture>(
      Painting::SnapshotHelper::TakeSnapshot(_canvas, _snapshotService, _content.FileName()));
  const Shared<Sprite>& icon = _content.Data().Icon();
  const Vec2 size = drawing->Size(), shape = icon->PixelSize();
  const float height = size.x * shape.y / shape.x;
  const Engine::Rect page{0, (size.y - height) / 2, size.x, height};
  co_return PaintingScreen::RestartPopupViewData{icon, MakeShared<Sprite>(drawing, page)};
}

}  // namespace App::Scratch
