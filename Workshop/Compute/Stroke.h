#pragma once
#include "Painting/PaintMask.h"
#include "Workshop/Compute/ComputePainter.h"

namespace Workshop {

// Shared by the processors that feed compute painters.

// Begins a step of the undo history when a finger came down; what is batched belongs to the last one.
void BeginStroke(ComputePainter& painter);

// The mask, when it has a texture; otherwise the alpha of the canvas's sprite.
MaskInfo MaskOf(Engine::PaintableTexture& canvas, const Engine::PaintMask* mask);

}  // namespace Workshop
