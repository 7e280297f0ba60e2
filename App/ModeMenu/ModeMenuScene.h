#pragma once

namespace App::ModeMenu {

void DefineModeMenu();

}  // namespace App::ModeMenu
