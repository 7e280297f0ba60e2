#pragma once
#include "App/Modes/Characters/Screen/CharacterGameView.h"

namespace App::Characters {

// Adds all that is around a character that is drawn. To be called while the mode's object is built.
PaintingScreen::PaintingButtons AddDrawingScreen(SceneObject& game, CharacterGameView& view);

}  // namespace App::Characters
