#pragma once
#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// Takes in what lies under the lines around, up to their middle: paint on both sides of a line then meets
// under it, and no seam shows.
void ReachUnderLines(const PagePixels& page, Bytes& isTaken);

// Takes in what lies so deep under those lines that no paint from beside reaches it, as in a scribble.
void TakeMiddles(const PagePixels& page, const Bytes& lines, Bytes& isTaken);

}  // namespace App::Tools
