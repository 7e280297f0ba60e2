#include "Physics/Collider.h"

#include "Physics/Physics.h"
#include "Scene/SceneObject.h"

namespace Engine {

void Collider::OnCreated() { Physics::Current().Add(*this); }
void Collider::OnDestroyed() { Physics::Current().Remove(*this); }

void Collider::SetOffset(Vec2 offset) {
  offset_ = offset;
  ShapeChanged();
}

// Does nothing as long as the place has the version that was seen last: the next change gives it a new one.
void Collider::Refresh() const {
  if (seenVersion_ == Place().Version()) return;
  const Affine& toWorld = Place().ToWorld();
  const Vec2 scale = Place().WorldScale();
  const bool isFlat = toWorld.Determinant() == 0;
  worldShape_ = isFlat ? Outline{} : Shape().Through(toWorld * Affine::Of(offset_, 0, {1, 1}));
  worldMargin_ = Margin() * std::max(std::abs(scale.x), std::abs(scale.y));
  worldBounds_ = worldShape_.Bounds();
  seenVersion_ = Place().Version();
}

bool Collider::Touches(Vec2 center, float radius) const {
  if (!IsAlive() || !IsActive()) return false;
  Refresh();
  const Vec2 reach = Vec2{1, 1} * (radius + worldMargin_);
  const Vec2 min = worldBounds_.Min() - reach, max = worldBounds_.Max() + reach;
  if (center.x < min.x || center.y < min.y || center.x > max.x || center.y > max.y) return false;
  return worldShape_.Contains(center) || worldShape_.DistanceToEdge(center) <= radius + worldMargin_;
}

Rect Collider::WorldBounds() const {
  Refresh();
  return Rect::Around(worldBounds_.Center(), worldBounds_.Size() + Vec2{2, 2} * worldMargin_);
}

void BoxCollider::SetSize(Vec2 size) {
  size_ = size;
  ShapeChanged();
}

Outline BoxCollider::Shape() const {
  const Vec2 half = size_ / 2;
  return {{{-half, {half.x, -half.y}, half, {-half.x, half.y}}}};
}

void CircleCollider::SetRadius(float radius) {
  radius_ = radius;
  ShapeChanged();
}

void PolygonCollider::SetRings(Outline rings) {
  rings_ = std::move(rings);
  ShapeChanged();
}

void PolygonCollider::SetPicture(const AlphaImage& image, Vec2 pivot, float pixelsPerUnit) {
  const Vec2 origin = Vec2{float(image.width), float(image.height)} * pivot / pixelsPerUnit;
  const float scale = 1 / pixelsPerUnit;
  SetRings(TraceOutline(image).Through(Affine::Of(-origin, 0, {scale, scale})));
}

}  // namespace Engine
