#pragma once
#include <optional>
#include <vector>

#include "Graphics/SpriteRenderer.h"
#include "Painting/ActiveList.h"

namespace Engine {

class PaintableTexture;

// Makes the sprite of its object something to paint on. The paint is in the PaintableTextures of the same
// object; the sprite gives their place and its alpha holds them in. Switched off it takes no paint, but what
// was painted stays visible.
class PaintableSprite : public Component {
 public:
  SpriteRenderer* Renderer() const;
  std::vector<PaintableTexture*> Textures(int group) const;

  // From the world to 0..1 across the sprite; none without a sprite or when it is flat.
  std::optional<Affine> WorldToUV() const;
  // Also true outside of the sprite, with values outside of 0..1.
  bool TryGetUV(Vec2 worldPoint, Vec2& uv) const;
  bool Touches(Vec2 worldCenter, float worldRadius) const;

  void OnEnabled() override;
  void OnDisabled() override;

  // The active ones that a circle overlaps, into the caller's buffer.
  static void Overlapping(Vec2 center, float radius, unsigned layers, std::vector<PaintableSprite*>& found);

 private:
  Ref<ActiveList<PaintableSprite>> active_;
  mutable Ref<SpriteRenderer> renderer_;
};

}  // namespace Engine
