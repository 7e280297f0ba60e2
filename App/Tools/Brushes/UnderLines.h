#pragma once
#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// Takes in what lies under the lines around, up to their middle: paint on both sides of a line then meets
// under it, and no seam shows.
void ReachUnderLines(const PagePixels& page, Bytes& isTaken);

}  // namespace App::Tools
