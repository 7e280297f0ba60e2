#pragma once

namespace App::Characters {

// The template "DoodleSheetsGameplay", which the scene "Game" plays.
void DefineCharacterGameplay();

}  // namespace App::Characters
