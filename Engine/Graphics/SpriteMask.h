#pragma once
#include "Graphics/Renderer.h"
#include "Graphics/Sprite.h"

namespace Engine {

// Renderers that interact with masks are seen only inside, or only outside, of all masks' pictures.
class SpriteMask : public Renderer {
 public:
  Shared<Sprite> sprite;
  float threshold = 0.2f;  // alpha above it belongs to the mask

  Rect Bounds() const override;
  void AddTo(DrawList& list) override;
};

}  // namespace Engine
