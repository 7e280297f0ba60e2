#pragma once
#include "Core/Delegate.h"

namespace Engine::UI {

// For what depends on the screen's shape: done at once, and again whenever that has changed and all canvases
// have followed it. Each time it has to begin with the designed sizes. Older ones come first, so that a
// younger one can go on from what they did.
void FollowScreen(const Delegate<>& fit);

}  // namespace Engine::UI
