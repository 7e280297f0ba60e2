#include "Skeleton/SkeletonSeparator.h"

#include "Core/Failure.h"
#include "Skeleton/SkeletonAnimation.h"

namespace Engine {

const SkeletonAnimation* SkeletonPart::Animation() const {
  return separator_ ? &separator_->Animation() : nullptr;
}

SlotRange SkeletonPart::Slots(const Skeleton& skeleton) const {
  const auto parts = SplitBefore(skeleton, separator_->SeparatorSlots());
  return index_ < parts.size() ? parts[index_] : SlotRange{};
}

SkeletonAnimation& SkeletonSeparator::Animation() const { return Object().Get<SkeletonAnimation>(); }

void SkeletonSeparator::AddSeparatorSlot(std::string_view name) {
  const auto* slot = Animation().GetSkeleton().FindSlot(name);
  if (!slot) throw Failure(Object().Path() + " has no slot \"" + std::string(name) + "\"");
  slots_.push_back(slot->Index());
}

SkeletonPart& SkeletonSeparator::AddPart(int orderIncrement, std::string name) {
  auto& renderer = Animation().GetRenderer();
  renderer.SetEnabled(false);
  if (name.empty()) name = "Part " + std::to_string(parts_.size());
  auto& part = Object().AddChild(std::move(name)).AddComponent<SkeletonPart>();
  part.separator_ = *this;
  part.index_ = parts_.size();
  part.SetSortingLayer(renderer.SortingLayer());
  part.SetSortingOrder(parts_.empty() || !parts_.back() ? renderer.SortingOrder()
                                                        : parts_.back()->SortingOrder() + orderIncrement);
  parts_.push_back(part);
  return part;
}

void SkeletonSeparator::Clear() {
  for (const auto& part : std::exchange(parts_, {}))
    if (part) part->Object().Destroy();
  slots_.clear();
  Animation().GetRenderer().SetEnabled(true);
}

}  // namespace Engine
