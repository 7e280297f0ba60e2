#include "App/Painting/Progress/SnapshotHelper.h"

#include "App/Painting/Compute/ComputePainter.h"
#include "Scene/Scenes.h"

namespace App::Painting {

void SnapshotHelper::TransitionAllCanvasesToReadableState(const PaintableList& paintables) {
  for (const auto& surface : paintables) surface->ExecuteCommands();
}

Engine::Image SnapshotHelper::TakeSnapshot(const IPaintableCanvasProvider& canvas,
                                           ISnapshotService& snapshotService, const std::string& fileName) {
  if (auto* painter = Engine::Scenes::Current().FindComponent<ComputePainter>())
    painter->ExecuteCommandsNow();
  TransitionAllCanvasesToReadableState(canvas.Paintables());
  return snapshotService.GetSnapshot(fileName + "_icon", canvas.PaitablesContainer());
}

}  // namespace App::Painting
