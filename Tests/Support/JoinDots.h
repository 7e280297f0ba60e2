#pragma once
#include <string>

namespace Play {

class Player;

// With one finger, as many lines of the open picture as said, or all that are left.
void JoinDots(Player& player, int lines = 1000);

// From its card in the scene DotToDotMenu to the finished outline, some paint on it, and back. A Failure
// tells where it gets stuck.
void PlayDots(Player& player, const std::string& picture);
void PlayAllDots(Player& player);

}  // namespace Play
