#pragma once
#include <vector>

#include "Graphics/Mesh.h"
#include "Spline/Spline.h"

namespace Engine {

// The picture that a line repeats along its way.
struct SplineProfile {
  Rect uv{0, 0, 1, 1};  // where it lies on its texture
  Vec2 size{1, 1};      // units
  // The ends of the picture, as shares of its width, that stick out beyond the ends of an open line.
  float startCap = 0, endCap = 0;
};

struct SplineLook {
  std::vector<SplineProfile> variants;  // a point whose variant isn't among them shows the first
};

// Fills the mesh with the line's triangles. Each variant has a part of its own.
void BuildMesh(const Spline& spline, const SplineLook& look, Mesh& mesh);

}  // namespace Engine
