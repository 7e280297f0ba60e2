#pragma once
#include <algorithm>
#include <cmath>

#include "Core/Maths.h"

namespace Engine {

// Whole pixels from left and bottom up to, without, right and top.
struct PixelBox {
  int left = 0, bottom = 0, right = 0, top = 0;

  static PixelBox Covering(const Rect& area) {
    const auto low = [](float v) { return int(std::floor(std::clamp(v, -1e8f, 1e8f))); };
    const auto high = [](float v) { return int(std::ceil(std::clamp(v, -1e8f, 1e8f))); };
    return {low(area.x), low(area.y), high(area.x + area.width), high(area.y + area.height)};
  }

  int Width() const { return right - left; }
  int Height() const { return top - bottom; }
  bool IsEmpty() const { return right <= left || top <= bottom; }
  Rect ToRect() const { return {float(left), float(bottom), float(Width()), float(Height())}; }
  PixelBox Within(const PixelBox& o) const {
    return {std::max(left, o.left), std::max(bottom, o.bottom), std::min(right, o.right),
            std::min(top, o.top)};
  }
  PixelBox Including(const PixelBox& o) const {
    if (IsEmpty()) return o;
    if (o.IsEmpty()) return *this;
    return {std::min(left, o.left), std::min(bottom, o.bottom), std::max(right, o.right),
            std::max(top, o.top)};
  }
};

}  // namespace Engine
