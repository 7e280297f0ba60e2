#pragma once
#include <string>

namespace Play {

class Player;

// From its card in the scene CharacterTest to its last dance and back: traced, coloured where that is
// possible, tapped while it is alive. A Failure tells where it gets stuck.
void PlayCharacter(Player& player, const std::string& name);
// Of one world, or of all.
void PlayCharacters(Player& player, const std::string& worldName = "");

}  // namespace Play
