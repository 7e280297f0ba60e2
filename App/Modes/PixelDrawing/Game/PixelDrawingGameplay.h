#pragma once

namespace App::PixelDrawing {

// The template "PixelDrawingGameplay", which the scene "Game" plays.
void DefinePixelDrawingGameplay();

}  // namespace App::PixelDrawing
