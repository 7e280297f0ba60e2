#pragma once
#include "App/Modes/PageDrawing/Screen/CharacterGameView.h"

namespace App::PageDrawing {

// All that is around a character that is drawn, below the mode's object while that is built.
PaintingScreen::PaintingButtons AddDrawingScreen(SceneObject& game, CharacterGameView& view);

}  // namespace App::PageDrawing
