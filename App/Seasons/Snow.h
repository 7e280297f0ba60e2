#pragma once
#include "UI/UI.h"

namespace App::Seasons {

// Falls over its whole parent.
void AddSnow(Engine::UI::Parent parent);

}  // namespace App::Seasons
