#pragma once
#include <cstddef>
#include <cstdint>
#include <vector>

#include "Core/Maths.h"

namespace Engine {

// Closed rings; what lies inside an odd number of them is inside, so a ring within another is a hole.
struct Outline {
  std::vector<std::vector<Vec2>> rings;

  bool Contains(Vec2 point) const;
  float DistanceToEdge(Vec2 point) const;
  Rect Bounds() const;
  Outline Through(const Affine& map) const;
};

// A view of a picture's alpha bytes, rows from the bottom; `step` leads from one to the next: 4 in RGBA.
struct AlphaImage {
  int width = 0;
  int height = 0;
  const std::uint8_t* first = nullptr;
  std::size_t step = 1;
};

// The outline of the pixels whose alpha is above the threshold, in pixels. Corners that stand out less than
// the tolerance are left out.
Outline TraceOutline(const AlphaImage& image, std::uint8_t threshold = 127, float tolerance = 1.5f);

}  // namespace Engine
