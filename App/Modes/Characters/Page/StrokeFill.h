#pragma once
#include "Painting/PaintableTexture.h"

namespace App::Characters {

// Paints what the child has left out of a letter's stroke, up to its edge: each place in the colour that is
// nearest, or in the pattern if one is given. The surface has it at once; it is seen to spread in a quick
// wipe.
void FillStroke(Engine::PaintableTexture& stroke, const Engine::Shared<Engine::Texture>& pattern);

// A line as the child has painted it where it was seen; the rest of it goes on in the nearest colour.
Engine::Image FillHidden(Engine::Image paint, const Engine::Image& line, const Engine::Image& seen);

}  // namespace App::Characters
