#pragma once
#include <vector>

#include "Workshop/Bench.h"

namespace Workshop {

// All there is to see and try, in the order of the start screen.
const std::vector<Bench>& Benches();

// The scene "Workshop" with a button for each, and their scenes.
void DefineScenes();

}  // namespace Workshop
