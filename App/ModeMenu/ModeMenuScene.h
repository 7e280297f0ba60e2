#pragma once

namespace App::ModeMenu {

// The app's home, the scene "ModeMenu".
void DefineModeMenu();

}  // namespace App::ModeMenu
