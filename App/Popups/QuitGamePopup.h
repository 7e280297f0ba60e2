#pragma once
#include "App/Popups/QuestionWindow.h"

namespace App::Popups {

// Asks whether to leave the app, which then goes to the background. On a canvas of its own above the screen.
QuestionWindow& AddQuitGamePopup(SceneObject& scene);

}  // namespace App::Popups
