#pragma once
#include <vector>

#include "Spline/Spline.h"

namespace App::StarsDrawing {

using namespace Engine;

// Cuts a line at its corners. Each piece lists its points; neighbours share the corner between them. A closed
// line is also cut at its first point, unless it has at most one corner: then it is one piece that ends where
// it began.
std::vector<std::vector<int>> SplitByLinearTangents(const std::vector<TangentMode>& tangentModes,
                                                    bool isLooped);

}  // namespace App::StarsDrawing
