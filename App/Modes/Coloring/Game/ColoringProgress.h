#pragma once
#include "App/Modes/Coloring/Game/ColoringGameView.h"
#include "App/Painting/Progress/CanvasProgress.h"

namespace App::Coloring {

class ColoringProgress : public Painting::CanvasProgress {
 public:
  ColoringProgress(Painting::IDrawingProgressService& progressService,
                   Painting::IPaintableCanvasProvider& canvas, ColoringGameView& view)
      : CanvasProgress(progressService, canvas), _view(view) {}

 protected:
  void PrepareForSnapshot(SceneObject& paintablesContainer) override {
    _view.PrepareStrokeToSnapshot(paintablesContainer);
  }

 private:
  ColoringGameView& _view;
};

}  // namespace App::Coloring
