#include "UI/RectTransform.h"

namespace Engine::UI {

RectTransform& RectOf(SceneObject& object) {
  if (auto* rect = object.GetComponent<RectTransform>()) return *rect;
  auto& rect = object.AddComponent<RectTransform>();
  rect.Refit();
  return rect;
}

Rect RectTransform::Area() const {
  if (parent_ != Object().Parent()) Refit();
  const Vec2 corner = -(size_ * pivot_);
  return {corner.x, corner.y, size_.x, size_.y};
}

Rect RectTransform::WorldBounds() const {
  const Rect area = Area();
  return Place().ToWorld().BoundsOf(area);
}

bool RectTransform::Contains(Vec2 worldPoint) const {
  const Rect area = Area();
  const auto toLocal = Place().ToWorld().Inverse();
  return toLocal && area.Contains(toLocal->Point(worldPoint));
}

Vec2 RectTransform::AnchoredPosition() const {
  if (parent_ != Object().Parent()) Refit();
  const Vec2 position = Place().LocalPosition().XY();
  return position == writtenPosition_ ? anchoredPosition_ : position - anchorPoint_;
}

Vec2 RectTransform::OffsetMin() const { return AnchoredPosition() - sizeDelta_ * pivot_; }
Vec2 RectTransform::OffsetMax() const { return AnchoredPosition() + sizeDelta_ * (Vec2{1, 1} - pivot_); }

RectTransform& RectTransform::At(Vec2 anchoredPosition) {
  if (parent_ != Object().Parent()) Refit();
  anchoredPosition_ = anchoredPosition;
  writtenPosition_ = anchorPoint_ + anchoredPosition;
  Place().SetLocalPosition(Vec3(writtenPosition_, Place().LocalPosition().z));
  return *this;
}

RectTransform& RectTransform::Size(Vec2 size) {
  return SizeDelta(size - ParentArea().Size() * (anchorMax_ - anchorMin_));
}

RectTransform& RectTransform::SizeDelta(Vec2 delta) { return Change(sizeDelta_, delta), *this; }

RectTransform& RectTransform::Pivot(Vec2 pivot) { return Change(pivot_, pivot), *this; }

RectTransform& RectTransform::Anchors(Vec2 min, Vec2 max) {
  Change(anchorMin_, min);
  Change(anchorMax_, max);
  return *this;
}

RectTransform& RectTransform::Offsets(Vec2 min, Vec2 max) {
  SizeDelta(max - min);
  return At(min + sizeDelta_ * pivot_);
}

// The anchored position stays, so the rectangle may move.
void RectTransform::Change(Vec2& property, Vec2 value) {
  if (property == value) return;
  anchoredPosition_ = AnchoredPosition();
  writtenPosition_ = Place().LocalPosition().XY();
  property = value;
  Refit();
}

Rect RectTransform::ParentArea() const {
  const SceneObject* parent = Object().Parent();
  const auto* rect = parent ? parent->GetComponent<RectTransform>() : nullptr;
  return rect ? rect->Area() : Rect();
}

void RectTransform::Refit() const {
  const bool wasMoved = Place().LocalPosition().XY() != writtenPosition_;
  const bool hasNewParent = parent_ != Object().Parent();
  parent_ = Object().Parent();
  const Rect around = ParentArea();
  const Vec2 size = around.Size() * (anchorMax_ - anchorMin_) + sizeDelta_;
  const Vec2 anchorPoint = around.Min() + around.Size() * (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_);
  if (wasMoved)
    anchoredPosition_ = Place().LocalPosition().XY() - (hasNewParent ? anchorPoint : anchorPoint_);
  anchorPoint_ = anchorPoint;
  writtenPosition_ = anchorPoint + anchoredPosition_;
  Place().SetLocalPosition(Vec3(writtenPosition_, Place().LocalPosition().z));
  if (size == size_ && pivot_ == seenPivot_ && !hasNewParent) return;
  size_ = size;
  seenPivot_ = pivot_;
  RefitChildren();
  resized();
}

void RectTransform::RefitChildren() const {
  for (const auto& child : Object().Children())
    if (const auto* rect = child->GetComponent<RectTransform>()) rect->Refit();
}

}  // namespace Engine::UI
