#pragma once
#include "UI/UI.h"

namespace App::Menus {

// In the upper left corner of a menu, named "Back".
Engine::UI::Button& AddBackButton(Engine::UI::Parent screen);

}  // namespace App::Menus
