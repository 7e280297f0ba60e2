#pragma once
#include "Graphics/Texture.h"
#include "Scene/Component.h"

namespace Engine {

// While active, paint on its layer stays inside of it: inside the unit square around its object's place, by
// the alpha of its texture. Without a texture it holds nothing in.
class PaintMask : public Component {
 public:
  Shared<Texture> texture;
  Vec2 stretch{1, 1};

  Affine WorldToUV() const;  // a flat one has no inside

  void OnEnabled() override;
  void OnDisabled() override;

  // The nearest to the point, or none.
  static PaintMask* Find(Vec2 worldPoint, unsigned layers);
};

}  // namespace Engine
