#include "Skeleton/Skeleton.h"

#include <numeric>

#include "Core/Failure.h"

namespace Engine {
namespace {

// The axes as columns: x is (a, b), y is (c, d).
Affine LocalOf(const BonePose& pose) {
  const Vec2 x = Vec2{pose.scaleX, 0}.Rotated(pose.rotation + pose.shearX);
  const Vec2 y = Vec2{pose.scaleY, 0}.Rotated(pose.rotation + 90 + pose.shearY);
  return {x.x, x.y, y.x, y.y, pose.x, pose.y};
}

// The parent's map without its scale and shear; its reflection stays on request.
Affine TurnOf(const Affine& parent, bool withReflection) {
  const Vec2 axis{parent.a, parent.b};
  const Vec2 x = axis.SquaredLength() > 0 ? axis / axis.Length() : Vec2{1, 0};
  const float side = withReflection && parent.Determinant() < 0 ? -1.0f : 1.0f;
  return {x.x, x.y, -x.y * side, x.x * side, 0, 0};
}

Affine ScaleOf(const Affine& parent) {
  const float x = Vec2{parent.a, parent.b}.Length();
  return {x, 0, 0, x > 0 ? std::abs(parent.Determinant()) / x : 0, 0, 0};
}

Affine Inherited(const Affine& parent, Inherit inherit) {
  switch (inherit) {
    case Inherit::OnlyTranslation:
      return {};
    case Inherit::NoRotationOrReflection:
      return ScaleOf(parent);
    case Inherit::NoScale:
      return TurnOf(parent, true);
    case Inherit::NoScaleOrReflection:
      return TurnOf(parent, false);
    case Inherit::Normal:
      break;
  }
  return parent;
}

Affine WorldOf(const Bone& bone, const Affine& parent) {
  Affine world = Inherited(parent, bone.Data().inherit) * LocalOf(bone.pose);
  const Vec2 place = parent.Point({bone.pose.x, bone.pose.y});
  world.tx = place.x;
  world.ty = place.y;
  return world;
}

}  // namespace

void Slot::SetAttachment(const Attachment* attachment) {
  own_ = attachment;
  ShowForAnimation(attachment);
}

void Slot::ShowForAnimation(const Attachment* attachment) {
  if (shown_ == attachment) return;
  shown_ = attachment;
  deform.clear();
}

Skeleton::Skeleton(std::shared_ptr<const SkeletonData> data) : data_(std::move(data)) {
  for (const auto& bone : data_->bones) bones_.emplace_back(bone);
  for (const auto& slot : data_->slots) slots_.emplace_back(slot, int(slots_.size()));
  SetToSetupPose();
  UpdateWorld();
}

Bone* Skeleton::FindBone(std::string_view name) {
  const int index = data_->bones.IndexOf(name);
  return index < 0 ? nullptr : &bones_[std::size_t(index)];
}

Slot* Skeleton::FindSlot(std::string_view name) {
  const int index = data_->slots.IndexOf(name);
  return index < 0 ? nullptr : &slots_[std::size_t(index)];
}

const Attachment* Skeleton::FindAttachment(int slot, std::string_view name) const {
  const Skin* skin = data_->skins.Find("default");
  return skin ? skin->Find(slot, name) : nullptr;
}

const Attachment* Skeleton::FindAttachment(std::string_view slot, std::string_view name) const {
  return FindAttachment(data_->slots.IndexOf(slot), name);
}

void Skeleton::SetAttachment(std::string_view slotName, std::string_view name) {
  auto* slot = FindSlot(slotName);
  if (!slot) throw Failure(data_->name + " has no slot \"" + std::string(slotName) + "\"");
  const auto* attachment = name.empty() ? nullptr : FindAttachment(slot->Index(), name);
  if (!attachment && !name.empty())
    throw Failure(data_->name + " has no attachment \"" + std::string(name) + "\" in slot \"" + slot->Name() +
                  "\"");
  slot->SetAttachment(attachment);
}

void Skeleton::SetToSetupPose() {
  for (auto& bone : bones_) bone.pose = bone.Data().setup;
  for (auto& slot : slots_) {
    slot.color = slot.Data().color;
    slot.SetAttachment(FindAttachment(slot.Index(), slot.Data().attachment));
    slot.deform.clear();
  }
  SetDrawOrderToSetup();
}

void Skeleton::SetDrawOrderToSetup() {
  drawOrder_.resize(slots_.size());
  std::iota(drawOrder_.begin(), drawOrder_.end(), 0);
}

void Skeleton::UpdateWorld() {
  for (auto& bone : bones_) {
    const int parent = bone.Data().parent;
    bone.world = WorldOf(bone, parent < 0 ? Affine{} : bones_[std::size_t(parent)].world);
  }
}

void VertexAttachment::WorldVertices(const Skeleton& skeleton, const Slot& slot,
                                     std::vector<Vec2>& target) const {
  const auto& bones = skeleton.Bones();
  const bool bent = slot.Shown() == this && slot.deform.size() == influences.size();
  target.clear();
  std::size_t next = 0;
  for (const auto end : influenceEnds) {
    Vec2 vertex;
    for (; next < end; ++next) {
      const auto& influence = influences[next];
      const Vec2 position = bent ? influence.position + slot.deform[next] : influence.position;
      vertex += bones[std::size_t(influence.bone)].world.Point(position) * influence.weight;
    }
    target.push_back(vertex);
  }
}

}  // namespace Engine
