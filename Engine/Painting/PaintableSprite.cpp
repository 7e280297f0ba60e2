#include "Painting/PaintableSprite.h"

#include "Painting/PaintableTexture.h"
#include "Scene/Layers.h"
#include "Scene/SceneObject.h"

namespace Engine {

void PaintableSprite::OnEnabled() { active_ = ActiveList<PaintableSprite>::Join(*this); }
void PaintableSprite::OnDisabled() { ActiveList<PaintableSprite>::Leave(active_, *this); }

SpriteRenderer* PaintableSprite::Renderer() const {
  if (!renderer_) renderer_ = Ref<SpriteRenderer>(Object().GetComponent<SpriteRenderer>());
  return renderer_.Get();
}

std::vector<PaintableTexture*> PaintableSprite::Textures(int group) const {
  std::vector<PaintableTexture*> found;
  for (const auto& component : Object().Components())
    if (auto* texture = dynamic_cast<PaintableTexture*>(component.get());
        texture && texture->group == group && texture->TakesPaint())
      found.push_back(texture);
  return found;
}

std::optional<Affine> PaintableSprite::WorldToUV() const {
  const SpriteRenderer* renderer = Renderer();
  const Rect area = renderer ? renderer->LocalBounds() : Rect();
  if (area.width <= 0 || area.height <= 0) return std::nullopt;
  return (Place().ToWorld() * Affine{area.width, 0, 0, area.height, area.x, area.y}).Inverse();
}

bool PaintableSprite::TryGetUV(Vec2 worldPoint, Vec2& uv) const {
  const auto toUV = WorldToUV();
  uv = toUV ? toUV->Point(worldPoint) : Vec2();
  return toUV.has_value();
}

bool PaintableSprite::Touches(Vec2 center, float radius) const {
  const SpriteRenderer* renderer = Renderer();
  if (!renderer) return false;
  const Rect bounds = renderer->Bounds();
  const Vec2 nearest{std::clamp(center.x, bounds.x, bounds.Max().x),
                     std::clamp(center.y, bounds.y, bounds.Max().y)};
  return Distance(nearest, center) <= radius;
}

void PaintableSprite::Overlapping(Vec2 center, float radius, unsigned layers,
                                  std::vector<PaintableSprite*>& found) {
  found.clear();
  for (PaintableSprite* sprite : ActiveList<PaintableSprite>::Current().items)
    if (layers & Layer::MaskOf(sprite->Object().Layer()) && sprite->Touches(center, radius))
      found.push_back(sprite);
}

}  // namespace Engine
