#pragma once
#include "Graphics/DrawData.h"
#include "Graphics/RenderTarget.h"

namespace Engine {

bool CanPaintInMemory();  // not where pixels would have to come back from a graphics chip

// Paints the quads of round tips with opaque paint on the processor, with the pixels that the stamps' shader
// gives them (PaintShaders.cpp: change both or neither). A software renderer takes longer to wake its
// threads than this takes for a whole thin stroke.
// Paints nothing and returns false if the paint isn't opaque, or is so much that those threads are faster.
bool TryPaintInMemory(const DrawData& quads, RenderTarget& surface);

}  // namespace Engine
