#pragma once
#include "Graphics/RenderTarget.h"

namespace Engine {

// A finished picture, pixel for pixel, into the framebuffer of the window.
void CopyToWindow(RenderTarget& picture, const PixelArea& place);

}  // namespace Engine
