#pragma once
#include "App/Painting/Progress/CanvasProgress.h"
#include "App/PaintingScreen/Picture/PictureGameView.h"

namespace App::PaintingScreen {

// The icon shows the picture's lines over the paint.
class PictureProgress : public Painting::CanvasProgress {
 public:
  PictureProgress(Painting::SavedCanvas& canvas, PictureGameView& view)
      : CanvasProgress(canvas), _view(view) {}

 protected:
  void PrepareForSnapshot(SceneObject& paintablesContainer) override {
    _view.PrepareStrokeToSnapshot(paintablesContainer);
  }

 private:
  PictureGameView& _view;
};

}  // namespace App::PaintingScreen
