#include "Graphics/Sprite.h"

namespace Engine {

Rect Sprite::Part() const {
  if (part_.width > 0 || !texture_) return part_;
  return {0, 0, float(texture_->Width()), float(texture_->Height())};
}

Rect Sprite::UV() const {
  if (part_.width <= 0 || !texture_) return {0, 0, 1, 1};
  const Vec2 size = texture_->Size();
  return {part_.x / size.x, part_.y / size.y, part_.width / size.x, part_.height / size.y};
}

Rect Sprite::Bounds() const {
  const Vec2 size = Size();
  return {-size.x * Pivot().x, -size.y * Pivot().y, size.x, size.y};
}

}  // namespace Engine
