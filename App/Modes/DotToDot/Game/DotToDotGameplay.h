#pragma once

namespace App::DotToDot {

// The template "DotToDotGameplay", which the scene "Game" plays.
void DefineDotToDotGameplay();

}  // namespace App::DotToDot
