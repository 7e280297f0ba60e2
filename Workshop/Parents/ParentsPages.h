#pragma once
#include "UI/UI.h"

namespace Workshop {

// Opens the parents' area behind the harder kind of sum, with what the app hides: three downloads, and the
// choice of the screen's orientation.
void BuildParentsPages(Engine::SceneObject& scene, Engine::UI::Canvas& canvas);

}  // namespace Workshop
