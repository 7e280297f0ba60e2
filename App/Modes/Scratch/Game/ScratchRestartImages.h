#pragma once
#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Painting/Progress/SnapshotHelper.h"
#include "App/PaintingScreen/Picture/PictureGameView.h"
#include "App/PaintingScreen/RestartPopup.h"

namespace App::Scratch {

// The picture without paint, and as it is now.
class ScratchRestartImages : public PaintingScreen::IRestartPopupImagesProvider {
 public:
  ScratchRestartImages(const ScratchContentService& content, const Painting::IPaintableCanvasProvider& canvas,
                       Painting::ISnapshotService& snapshotService,
                       const PaintingScreen::PictureGameView& view)
      : _content(content), _canvas(canvas), _snapshotService(snapshotService), _view(view) {}

  Task<PaintingScreen::RestartPopupViewData> GetViewData() override;

 private:
  const ScratchContentService& _content;
  const Painting::IPaintableCanvasProvider& _canvas;
  Painting::ISnapshotService& _snapshotService;
  const PaintingScreen::PictureGameView& _view;
};

}  // namespace App::Scratch
