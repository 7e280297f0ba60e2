#pragma once
#include "UI/UI.h"

namespace Workshop {

// Opens the parents' area with what the app hides: downloads, of which there are three, and the choice of the
// screen's orientation.
void BuildParentsPages(Engine::SceneObject& scene, Engine::UI::Canvas& canvas);

}  // namespace Workshop
