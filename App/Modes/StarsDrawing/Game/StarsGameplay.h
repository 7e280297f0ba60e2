#pragma once

namespace App::StarsDrawing {

// The template "StarsDrawingGameplay", which the scene "Game" plays.
void DefineStarsGameplay();

}  // namespace App::StarsDrawing
