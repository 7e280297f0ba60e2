#pragma once
#include <vector>

#include "Graphics/Texture.h"

namespace Engine {

// Textures for the parts of surfaces that undo keeps. They are ready before a stroke needs them: getting so
// much memory at the touch would hold up the finger.
class SpareTiles {
 public:
  static constexpr int Size = 256;

  Shared<Texture> Take(int width, int height);  // may be larger
  void Return(Shared<Texture> tile);
  // Adds or frees one tile, if there are fewer or more than that.
  void Approach(std::size_t count);

 private:
  std::vector<Shared<Texture>> tiles_;  // all of the full size
};

}  // namespace Engine
