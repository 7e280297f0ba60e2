#pragma once
#include "Graphics/DrawList.h"
#include "Text/TextBlock.h"

namespace Engine {

// Adds a text to what is drawn. A kept list has to be made again when GlyphAtlas::Generation changes.
void DrawText(DrawList& list, const TextBlock& text, const Affine& place, float pixelsPerUnit,
              Color tint = White, DrawStyle style = {});

}  // namespace Engine
