#pragma once
#include <vector>

#include "Graphics/Mesh.h"
#include "Spline/Spline.h"

namespace Engine {

// The picture that a line repeats along its way.
struct SplineProfile {
  Rect uv{0, 0, 1, 1};  // where it lies on its texture
  Vec2 size{1, 1};      // units
  // The ends of the picture, as shares of its width, that stand over the ends of an open line.
  float startCap = 0, endCap = 0;
};

struct SplineLook {
  std::vector<SplineProfile> variants;  // a point with another variant shows the first
};

// Triangles of the line, in one part of the mesh a variant.
void BuildMesh(const Spline& spline, const SplineLook& look, Mesh& mesh);

}  // namespace Engine
