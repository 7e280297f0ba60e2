#pragma once
#include <filesystem>
#include <string>

namespace Play {

class Player;

// From its card in the scene CharacterTest to its last dance and back: traced, coloured where that is
// possible, tapped while it is alive. A Failure tells where it gets stuck. Photographs of its dance go into
// `album`, if there is one.
void PlayCharacter(Player& player, const std::string& name, const std::filesystem::path& album = {});
// Of one world, or of all.
void PlayCharacters(Player& player, const std::string& worldName = "",
                    const std::filesystem::path& album = {});

}  // namespace Play
