#pragma once
#include <array>
#include <map>
#include <vector>

#include "Graphics/PixelArea.h"
#include "Storage/Image.h"

namespace Engine {

// Where nothing shines through a picture, in cells of a few pixels. It outlives the picture's pixels.
class Opacity {
 public:
  Opacity() = default;
  explicit Opacity(const Image& rgba);

  // A large opaque rectangle around the middle of that part, or an empty one. Main thread.
  PixelArea OpaqueIn(const PixelArea& part) const;

 private:
  PixelArea LargestIn(const PixelArea& cells) const;
  PixelArea NarrowedBy(int row, int middle, const PixelArea& cells) const;

  PixelArea pixels_;
  int columns_ = 0;
  std::vector<bool> isOpaque_;
  mutable std::map<std::array<int, 4>, PixelArea> known_;  // frames ask for the same parts again and again
};

}  // namespace Engine
