#pragma once

namespace App::Mandala {

// The template "MandalaGameplay", which the scene "Game" plays.
void DefineMandalaGameplay();

}  // namespace App::Mandala
