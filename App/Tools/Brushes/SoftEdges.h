#pragma once
#include <vector>

#include "App/Tools/Brushes/PagePixels.h"

namespace App::Tools {

// After strokes were lifted off the page, whose outermost pixels these are: takes away what is left of their
// soft edges, from paper and from other strokes. Where that was more than half of a pixel, it joins the area.
void LiftSoftEdges(const std::vector<std::size_t>& lifted, PagePixels& page, Bytes& area);

// To clear pixels beside that one of a stroke: a scaled picture mixes them with it.
void GiveHueAround(std::size_t pixel, PagePixels& page);

}  // namespace App::Tools
