#pragma once
#include <string>

namespace Play {

class Player;

// Follows the lines of the open character with a finger, a step after the other: as many of them, or all.
void TraceStars(Player& player, int steps);
// The character of that name, from its first line to its last dance and back to the menu; without a name all.
void PlayStars(Player& player, const std::string& name = "");

}  // namespace Play
