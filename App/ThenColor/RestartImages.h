#pragma once
#include "App/Painting/Progress/SnapshotHelper.h"
#include "App/PaintingScreen/Picture/PictureGameView.h"
#include "App/PaintingScreen/RestartPopup.h"
#include "App/ThenColor/ChosenPicture.h"

namespace App::ThenColor {

// The picture without paint, and as it is now.
class RestartImages : public PaintingScreen::IRestartPopupImagesProvider {
 public:
  RestartImages(const IChosenPicture& picture, const Painting::IPaintableCanvasProvider& canvas,
                Painting::ISnapshotService& snapshotService, const PaintingScreen::PictureGameView& view)
      : _picture(picture), _canvas(canvas), _snapshotService(snapshotService), _view(view) {}

  Task<PaintingScreen::RestartPopupViewData> GetViewData() override;

 private:
  const IChosenPicture& _picture;
  const Painting::IPaintableCanvasProvider& _canvas;
  Painting::ISnapshotService& _snapshotService;
  const PaintingScreen::PictureGameView& _view;
};

}  // namespace App::ThenColor
