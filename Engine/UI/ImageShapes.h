#pragma once
#include <array>
#include <cstdint>
#include <vector>

#include "Graphics/Mesh.h"

namespace Engine::UI {

// Triangles in the image's own units, white.
struct Shape {
  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> corners;
};

// Radii from the upper left clockwise; those that don't fit are made smaller together. The edge is softened
// over one screen pixel.
Shape RoundedShape(const Rect& area, const Rect& uv, std::array<float, 4> radii, float pixel);
// A share of the area, clockwise from the top.
Shape PieShape(const Rect& area, const Rect& uv, float amount);

}  // namespace Engine::UI
