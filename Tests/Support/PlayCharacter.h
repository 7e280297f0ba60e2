#pragma once
#include <filesystem>
#include <string>

namespace Play {

class Player;

// Plays the character from its card in the scene CharacterTest to its last dance and back: traces it, colours
// it where that is possible, and taps it while it is alive. A Failure tells where it gets stuck. Photographs
// of its dance go into `album`, if there is one.
void PlayCharacter(Player& player, const std::string& name, const std::filesystem::path& album = {});
// Plays all characters of one world, or of all worlds.
void PlayCharacters(Player& player, const std::string& worldName = "",
                    const std::filesystem::path& album = {});

}  // namespace Play
