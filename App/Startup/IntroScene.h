#pragma once

namespace App::Startup {

void DefineIntro();

// While the window is being opened.
void ReadIntroAhead();

}  // namespace App::Startup
