#pragma once

namespace App::Coloring {

// The template "ColoringGameplay", which the scene "Game" plays.
void DefineColoringGameplay();

}  // namespace App::Coloring
