#pragma once

namespace App::PageDrawing {

// The template "DoodleSheetsGameplay", which the scene "Game" plays.
void DefineCharacterGameplay();

}  // namespace App::PageDrawing
