#include "Graphics/SpriteRenderer.h"

#include "Graphics/SpriteQuads.h"

namespace Engine {

void SpriteRenderer::SetSprite(Shared<Sprite> sprite) {
  sprite_ = std::move(sprite);
  version_ = 0;
}

void SpriteRenderer::SetPicture(Shared<Texture> picture) {
  picture_ = std::move(picture);
  version_ = 0;
}

void SpriteRenderer::SetColor(Color color) {
  color_ = color;
  version_ = 0;
}

void SpriteRenderer::SetMode(SpriteMode mode, Vec2 size) {
  mode_ = mode;
  size_ = size;
  version_ = 0;
}

Rect SpriteRenderer::LocalBounds() const {
  if (!sprite_) return {};
  const Vec2 size = mode_ == SpriteMode::Simple ? sprite_->Size() : size_;
  const Vec2 pivot = sprite_->Pivot();
  return {-size.x * pivot.x, -size.y * pivot.y, size.x, size.y};
}

Rect SpriteRenderer::Bounds() const {
  Refresh();
  return bounds_;
}

void SpriteRenderer::Refresh() const {
  if (version_ == Place().Version()) return;
  quads_.clear();
  const Affine& world = Place().ToWorld();
  const Rect area = LocalBounds();
  bounds_ = world.BoundsOf(area);
  version_ = Place().Version();
  if (!sprite_) return;
  if (mode_ == SpriteMode::Sliced)
    AddSlicedQuads(*sprite_, area, sprite_->PixelsPerUnit(), world, color_, quads_);
  else if (mode_ == SpriteMode::Tiled)
    AddTiledQuads(*sprite_, area, sprite_->PixelsPerUnit(), world, color_, quads_);
  else
    quads_.push_back(MakeQuad(world, area, picture_ ? Rect{0, 0, 1, 1} : sprite_->UV(), color_));
}

void SpriteRenderer::AddTo(DrawList& list) {
  const Texture* shown = picture_ ? picture_.Get() : sprite_ ? sprite_->GetTexture().Get() : nullptr;
  if (!sprite_ || !shown || color_.a <= 0) return;
  Refresh();
  const DrawStyle style{shown, material.Get(), mask};
  for (const Quad& quad : quads_) list.AddQuad(quad, style);
}

}  // namespace Engine
