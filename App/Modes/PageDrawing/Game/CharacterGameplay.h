#pragma once

namespace App::PageDrawing {

// The template "DoodleSheetsGameplay", which the scene "Game" plays.
void DefineDoodleSheetsGameplay();

}  // namespace App::PageDrawing
