#include "Workshop/Compute/Stroke.h"

#include "Painting/PaintingState.h"

namespace Workshop {

using namespace Engine;

void BeginStroke(ComputePainter& painter) {
  PaintingState& state = PaintingState::Current();
  if (!state.NeedsStep()) return;
  painter.ExecuteCommandsNow();
  state.BeginStep();
}

MaskInfo MaskOf(PaintableTexture& canvas, const PaintMask* mask) {
  const auto toMask = mask && mask->texture ? mask->WorldToUV() : std::nullopt;
  const auto toCanvas = canvas.Sprite()->WorldToUV();
  const auto toWorld = toCanvas ? toCanvas->Inverse() : std::nullopt;
  if (toMask && toWorld) return {mask->texture, *toMask * *toWorld, false};
  return {canvas.LocalMask(), {}, true};
}

}  // namespace Workshop
