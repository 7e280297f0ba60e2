#pragma once
#include <vector>

#include "Graphics/PixelArea.h"
#include "Graphics/Texture.h"

namespace Engine {

// Whether parts of a picture look different than before: the graphics device tells, while the frame goes on.
// In doubt the answer is yes, as a change that isn't noticed is neither saved nor undone.
class VisibleChange {
 public:
  // Compares an area of the picture with how it was. `before` has the earlier pixels of the tile around it.
  void LookAt(const Texture& picture, const PixelArea& area, const PixelArea& tile,
              const Shared<Texture>& before);
  bool IsFound();  // since it was last asked; waits for the device if need be

 private:
  std::vector<GlObject> answers_;
};

}  // namespace Engine
