#pragma once
#include "Core/Maths.h"

namespace Engine {

// Whether something that catches touches lies there on one of the layers, which are bits of a mask.
bool IsOverLayers(Vec2 screenPosition, unsigned layers);

}  // namespace Engine
