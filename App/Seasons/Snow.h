#pragma once
#include "UI/UI.h"

namespace App::Seasons {

// The snow falls over the whole parent.
void AddSnow(Engine::UI::Parent parent);

}  // namespace App::Seasons
