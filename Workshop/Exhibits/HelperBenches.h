#pragma once
#include "Workshop/Bench.h"

namespace Workshop {

// Small parts that no screen of the app has, each on a card of its own.
void BuildOlderHelpers(SceneObject& scene, UI::Canvas& canvas);
void BuildTextHelpers(SceneObject& scene, UI::Canvas& canvas);
void BuildLayoutHelpers(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
