#pragma once
#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// The pixel that a press of the bucket means. Nobody aims at thin lines, printed or drawn: on those it is the
// nearest of the paper beside them. Broad strokes and dots are meant themselves.
Vec2 MeantBy(Vec2 press, const PagePixels& page, float pixelsPerUnit);

}  // namespace App::Tools
