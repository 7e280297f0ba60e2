#pragma once
#include <optional>

#include "Graphics/Texture.h"
#include "Painting/ActiveList.h"
#include "Scene/Component.h"

namespace Engine {

// While active, paint on its layer stays inside of it: inside the unit square around its object's place, by
// the alpha of its texture. Without a texture it holds nothing in.
class PaintMask : public Component {
 public:
  Shared<Texture> texture;
  Vec2 stretch{1, 1};

  std::optional<Affine> WorldToUV() const;  // none for a flat one, which has no inside

  void OnEnabled() override;
  void OnDisabled() override;

  // The nearest to the point, or none; of two in one place the one that was enabled last.
  static PaintMask* Find(Vec2 worldPoint, unsigned layers);

 private:
  Ref<ActiveList<PaintMask>> active_;
};

}  // namespace Engine
