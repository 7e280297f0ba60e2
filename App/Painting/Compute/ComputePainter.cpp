#include "App/Painting/Compute/ComputePainter.h"

#include <algorithm>

namespace App::Painting {

using namespace Engine;

ComputePainter::Batch& ComputePainter::BatchOf(PaintableTexture& canvas) {
  const auto known =
      std::ranges::find(batches_, &canvas, [](const Batch& batch) { return batch.canvas.Get(); });
  return known != batches_.end() ? *known : batches_.emplace_back(Batch{.canvas = canvas});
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
  const std::vector<Batch> batches = std::exchange(batches_, {});
  if (!brushShapeTexture) return;
  for (const Batch& batch : batches) {
    if (!batch.canvas || batch.points.empty()) continue;
    if (!kernel_) kernel_.emplace();
    kernel_->Execute(*batch.canvas, batch.points, batch.objectScale, batch.mask, brushShapeTexture,
                     blendMode);
  }
}

}  // namespace App::Painting
