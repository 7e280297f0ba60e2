#pragma once

namespace App::StarsDrawing {

// The scene "StarsDebug", for those who draw characters: all parts of one at once, with their stars or their
// lines, and its dance. No other scene leads there.
void DefineStarsDebug();

}  // namespace App::StarsDrawing
