#pragma once
#include <string>

namespace Play {

class Player;

// Follows the lines of the open character with a finger, a step after the other: so many steps, or all that
// there are.
void TraceStars(Player& player, int steps);
// Plays the character of that name from its first line to its last dance, and goes back to the menu. Without
// a name it plays all.
void PlayStars(Player& player, const std::string& name = "");

}  // namespace Play
