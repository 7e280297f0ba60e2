#pragma once
#include "Graphics/DrawData.h"

namespace Engine {

// Brings pieces of one look together, as far as nothing that is drawn between them touches them: the same
// picture with fewer draw calls.
void Regroup(DrawData& data);

}  // namespace Engine
