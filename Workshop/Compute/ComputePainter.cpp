#include "Workshop/Compute/ComputePainter.h"

#include <algorithm>

namespace Workshop {

using namespace Engine;

ComputePainter::Batch& ComputePainter::BatchOf(PaintableTexture& canvas) {
  const auto known =
      std::ranges::find(_batches, &canvas, [](const Batch& batch) { return batch.canvas.Get(); });
  return known != _batches.end() ? *known : _batches.emplace_back(Batch{.canvas = canvas});
}

void ComputePainter::SetMaskForCanvas(PaintableTexture& canvas, MaskInfo mask) {
  BatchOf(canvas).mask = std::move(mask);
}

void ComputePainter::AddPointToBatch(PaintableTexture& canvas, Vec2 uv, float radius, float opacity,
                                     Color color, float angle, Vec2 objectScale) {
  Batch& batch = BatchOf(canvas);
  if (objectScale != Vec2()) batch.objectScale = objectScale;
  batch.points.push_back({uv, radius, opacity, color, Vec2{1, 0}.Rotated(angle)});
}

void ComputePainter::ExecuteCommandsNow() {
  const std::vector<Batch> batches = std::exchange(_batches, {});
  if (!brushShapeTexture) return;
  for (const Batch& batch : batches) {
    if (!batch.canvas || batch.points.empty()) continue;
    if (!_kernel) _kernel.emplace();
    _kernel->Execute(*batch.canvas, batch.points, batch.objectScale, batch.mask, brushShapeTexture,
                     blendMode);
  }
}

}  // namespace Workshop
