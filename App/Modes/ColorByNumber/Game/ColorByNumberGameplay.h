#pragma once

namespace App::ColorByNumber {

// The template "ColorByNumberGameplay", which the scene "Game" plays.
void DefineColorByNumberGameplay();

}  // namespace App::ColorByNumber
