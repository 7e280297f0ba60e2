#pragma once
#include "Workshop/Bench.h"

namespace Workshop {

// A star, three hearts and a friend, and a button for each kind of helper that moves or changes them.
void BuildMoves(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
