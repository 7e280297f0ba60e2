#pragma once
#include "Scene/SceneObject.h"

namespace Engine {

// A small painting room in which every part of the engine does something to look at: a paper to draw on, a
// character that moves, a smooth line, a masked star, sparkles, and the interface in two scripts.
void BuildSampleScene(SceneObject& root);

}  // namespace Engine
