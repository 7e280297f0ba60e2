#pragma once
#include "Support/Player.h"

namespace Play {

// Answers the parents' gate, as a grown-up would.
void SolveSum(Player& player);

}  // namespace Play
