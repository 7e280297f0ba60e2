#pragma once
#include "UI/UI.h"

namespace App::ModeMenu {

// Stands for the mode that comes next.
void AddComingSoonCard(Engine::UI::Parent parent);

}  // namespace App::ModeMenu
