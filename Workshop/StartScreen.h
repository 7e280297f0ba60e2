#pragma once
#include <vector>

#include "Workshop/Bench.h"

namespace Workshop {

// All there is to see and try, in the order of the start screen.
const std::vector<Bench>& Benches();

// Defines the scene "Workshop", with a button for each of them, and the scenes that the buttons lead to.
void DefineScenes();

}  // namespace Workshop
