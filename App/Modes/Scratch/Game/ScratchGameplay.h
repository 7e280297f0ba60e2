#pragma once

namespace App::Scratch {

// The template "ScratchGameplay", which the scene "Game" plays.
void DefineScratchGameplay();

}  // namespace App::Scratch
