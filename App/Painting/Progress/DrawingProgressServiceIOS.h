#pragma once
#include "App/Menus/DrawnImagesService.h"
#include "App/Painting/Progress/DrawingProgressServiceAndroid.h"

namespace App::Painting {

// Goes with PaintableCanvasProviderIOS, whose canvas has no size to remember.
class DrawingProgressServiceIOS : public DrawingProgressServiceAndroid {
 public:
  DrawingProgressServiceIOS(IGameKeyProvider& gameKeyProvider, IContentServiceProvider& contentProvider,
                            ISnapshotService& snapshotService, IPaintableCanvasProvider& canvas,
                            AndroidCanvasTextureSizeProvider& sizeProvider,
                            Menus::DrawnImagesService& drawnImages)
      : DrawingProgressServiceAndroid(gameKeyProvider, contentProvider, snapshotService, canvas,
                                      sizeProvider),
        drawnImages_(drawnImages) {}

 protected:
  Engine::Task<Engine::Shared<Engine::Texture>> LoadSurface(Engine::Path file,
                                                            Engine::CancellationToken token) override {
    return drawnImages_.LoadTextureFromPathAsync(file, token);
  }
  void SaveSize(CanvasSize) override {}

 private:
  Menus::DrawnImagesService& drawnImages_;
};

}  // namespace App::Painting
