#pragma once
#include "UI/UI.h"

namespace Workshop {

// Turns the screen as a store's page over the app would, and back.
void BuildStoreSheet(Engine::SceneObject& scene, Engine::UI::Canvas& canvas);

}  // namespace Workshop
