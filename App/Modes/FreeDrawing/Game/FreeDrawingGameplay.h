#pragma once

namespace App::FreeDrawing {

// The template "FreeDrawingGameplay", which the scene "Game" plays.
void DefineFreeDrawingGameplay();

}  // namespace App::FreeDrawing
