#pragma once
#include <string>

namespace Play {

class Player;

// Follows the lines of the open character with a finger, a step after the other: as many of them, or all.
void TraceStars(Player& player, int steps);
// From the menu of characters to its last dance and back.
void PlayStars(Player& player, const std::string& category, const std::string& name);
// All that there are.
void PlayAllStars(Player& player);

}  // namespace Play
