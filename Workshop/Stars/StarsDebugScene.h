#pragma once

namespace Workshop {

// The scene "StarsDebug", for those who draw characters: all parts of one at once, with their stars or their
// lines, and its dance.
void DefineStarsDebug();

}  // namespace Workshop
