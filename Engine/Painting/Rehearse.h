#pragma once
#include "Painting/PaintableTexture.h"

namespace Engine {

// Paints as that command would on the surface, but where nobody sees it. Drivers compile a shader when it is
// first drawn with, which takes several frames.
void Rehearse(PaintCommand command, PaintableTexture& surface);

}  // namespace Engine
