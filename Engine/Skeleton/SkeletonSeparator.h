#pragma once
#include <string>
#include <vector>

#include "Skeleton/SkeletonRenderer.h"

namespace Engine {

class SkeletonSeparator;

// Draws one part of a separated skeleton, moved by its own object.
class SkeletonPart : public SkeletonRenderer {
 public:
  const std::string& Name() const { return Object().Name(); }

 protected:
  const SkeletonAnimation* Animation() const override;
  SlotRange Slots(const Skeleton& skeleton) const override;

 private:
  friend class SkeletonSeparator;
  Ref<SkeletonSeparator> separator_;
  std::size_t index_ = 0;
};

// Cuts the drawing of the skeleton on its object before chosen slots, into parts with orders and materials of
// their own. The skeleton's own renderer is off as long as there are parts.
class SkeletonSeparator : public Component {
 public:
  // Failure for a slot that the skeleton doesn't have.
  void AddSeparatorSlot(std::string_view name);
  const std::vector<int>& SeparatorSlots() const { return slots_; }
  void Clear();  // slots and parts

  // The next part, from the back, on a child object: its order is the one before it plus the increment.
  SkeletonPart& AddPart(int orderIncrement = 1, std::string name = "");
  const std::vector<Ref<SkeletonPart>>& Parts() const { return parts_; }

  SkeletonAnimation& Animation() const;

 private:
  std::vector<int> slots_;
  std::vector<Ref<SkeletonPart>> parts_;
};

}  // namespace Engine
