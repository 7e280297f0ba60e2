#pragma once
#include "App/Painting/Canvas/IPaintableCanvasProvider.h"
#include "App/Painting/Progress/ISnapshotService.h"

namespace App::Painting {

struct SnapshotHelper {
  // Every stroke so far is in the surfaces' current textures from now on.
  static void TransitionAllCanvasesToReadableState(const PaintableList& paintables);
  // The picture's icon, with every stroke.
  static Engine::Image TakeSnapshot(const IPaintableCanvasProvider& canvas, ISnapshotService& snapshotService,
                                    const std::string& fileName);
};

// Run by a mode once its canvas is loaded.
class PaintablesPreparer {
 public:
  explicit PaintablesPreparer(IPaintableCanvasProvider& canvas) : _canvas(canvas) {}
  void Prepare() { SnapshotHelper::TransitionAllCanvasesToReadableState(_canvas.Paintables()); }

 private:
  IPaintableCanvasProvider& _canvas;
};

}  // namespace App::Painting
