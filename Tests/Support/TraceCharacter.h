#pragma once

namespace Play {

class Player;

// Follows the outlines of so many steps of the open character, or of all that are left. A Failure tells which
// part can't be finished.
void TraceCharacter(Player& player, int steps = 1000);

}  // namespace Play
