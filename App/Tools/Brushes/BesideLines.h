#pragma once
#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// The pixel that a press of the bucket means. Nobody aims at thin lines, printed or drawn: a press on one
// means the nearest paper beside it. A press on a broad stroke or on a dot means that itself.
Vec2 MeantBy(Vec2 press, const PagePixels& page, float pixelsPerUnit);

}  // namespace App::Tools
