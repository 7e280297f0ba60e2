#pragma once
#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// Takes in what lies under the lines around, up to their middle: paint on both sides of a line then meets
// under it, and no seam shows.
void ReachUnderLines(const PagePixels& page, Bytes& isTaken);

// Takes in the paper under the lines that the bucket has dyed, where it is seen: around printed lines, and so
// deep in a scribble that no paint from beside reaches it.
void TakeUnder(const Bytes& lines, const PagePixels& page, Bytes& isTaken);

}  // namespace App::Tools
