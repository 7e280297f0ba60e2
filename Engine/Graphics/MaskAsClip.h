#pragma once
#include "Graphics/DrawPass.h"

namespace Engine {

// A pass's only mask, when it is a rectangle along the screen's edges, cuts as an upright clip does: without
// the stencil, for which a software renderer needs more time than for the pictures themselves.
void UseMaskAsClip(DrawPass& pass);

}  // namespace Engine
