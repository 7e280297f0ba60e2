#pragma once
#include "App/Tools/Brushes/BrushSet.h"

namespace Workshop {

// The app's tools, painting with compute shaders. Patterns, shines, bucket and rubber are the usual ones:
// these painters know plain colours only.
App::Tools::BrushSet MakeComputeBrushes();

}  // namespace Workshop
