#pragma once
#include <algorithm>
#include <cmath>

#include "Core/Maths.h"

namespace Engine {

// Whole pixels of a target; right and top aren't part of it.
struct PixelArea {
  int left = 0, bottom = 0, right = 0, top = 0;

  // With pixels to spare, so that roundings don't matter.
  static PixelArea Around(Vec2 min, Vec2 max) {
    const auto pixel = [](float v) { return int(std::clamp(v, -1e6f, 1e6f)); };
    return {pixel(min.x) - 2, pixel(min.y) - 2, pixel(max.x) + 2, pixel(max.y) + 2};
  }
  static PixelArea Covering(const Rect& area) {
    const auto low = [](float v) { return int(std::floor(std::clamp(v, -1e8f, 1e8f))); };
    const auto high = [](float v) { return int(std::ceil(std::clamp(v, -1e8f, 1e8f))); };
    return {low(area.x), low(area.y), high(area.x + area.width), high(area.y + area.height)};
  }

  int Width() const { return right - left; }
  int Height() const { return top - bottom; }
  Rect ToRect() const { return {float(left), float(bottom), float(Width()), float(Height())}; }
  bool IsEmpty() const { return left >= right || bottom >= top; }
  int Size() const { return IsEmpty() ? 0 : Width() * Height(); }
  PixelArea CutTo(const PixelArea& o) const {
    return {std::max(left, o.left), std::max(bottom, o.bottom), std::min(right, o.right),
            std::min(top, o.top)};
  }
  PixelArea Including(const PixelArea& o) const {
    if (IsEmpty()) return o;
    if (o.IsEmpty()) return *this;
    return {std::min(left, o.left), std::min(bottom, o.bottom), std::max(right, o.right),
            std::max(top, o.top)};
  }
  bool Contains(const PixelArea& o) const {
    return o.left >= left && o.bottom >= bottom && o.right <= right && o.top <= top;
  }
  bool operator==(const PixelArea&) const = default;
};

}  // namespace Engine
