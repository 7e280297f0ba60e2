#pragma once
#include "Painting/PaintableTexture.h"

namespace App::PageDrawing {

// Paints what the child has left out of a letter's stroke, up to its edge: each place in the colour that is
// nearest, or in the pattern if one is given. The surface has it at once; it is seen to spread in a quick
// wipe.
void FillStroke(Engine::PaintableTexture& stroke, const Engine::Shared<Engine::Texture>& pattern);

}  // namespace App::PageDrawing
