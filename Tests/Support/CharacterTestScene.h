#pragma once

namespace Play {

// "CharacterTest": opens characters without the menus that lead to them.
void DefineCharacterTest();

}  // namespace Play
