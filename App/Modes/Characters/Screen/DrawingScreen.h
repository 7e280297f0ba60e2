#pragma once
#include "App/Modes/Characters/Screen/CharacterGameView.h"

namespace App::Characters {

// All that is around a character that is drawn, below the mode's object while that is built.
PaintingScreen::PaintingButtons AddDrawingScreen(SceneObject& game, CharacterGameView& view);

}  // namespace App::Characters
