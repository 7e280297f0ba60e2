#pragma once
#include "App/Popups/QuestionWindow.h"

namespace App::PaintingScreen {

using namespace Engine;

// Asks without words whether to clear the picture: a bin swallows paper until the child answers. The question
// covers its parent, which should be the uppermost canvas of the game.
Popups::QuestionWindow& AddClearProgressPopup(UI::Parent parent);

}  // namespace App::PaintingScreen
