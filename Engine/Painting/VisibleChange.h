#pragma once
#include <vector>

#include "Graphics/PixelArea.h"
#include "Graphics/Texture.h"

namespace Engine {

// Whether parts of a picture look different than before: the graphics device tells, while the frame goes on.
// In doubt they do, as what hasn't changed is neither saved nor undone.
class VisibleChange {
 public:
  // At an area of the picture, inside of the tile of which it is known how it was before.
  void LookAt(const Texture& picture, const PixelArea& area, const PixelArea& tile,
              const Shared<Texture>& before);
  bool IsFound();  // since it was last asked; waits for the device if need be

 private:
  std::vector<GlObject> answers_;
};

}  // namespace Engine
