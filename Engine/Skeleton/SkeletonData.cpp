#include "Skeleton/SkeletonData.h"

#include "Core/Failure.h"

namespace Engine {
const Attachment* Skin::Find(int slot, std::string_view attachment) const {
  const auto ofSlot = attachments.find(slot);
  if (ofSlot == attachments.end()) return nullptr;
  const auto found = ofSlot->second.find(attachment);
  return found == ofSlot->second.end() ? nullptr : found->second.get();
}

const Animation& SkeletonData::GetAnimation(std::string_view animation) const {
  if (const auto* found = animations.Find(animation)) return *found;
  if (inPlaceOfMissing) return *inPlaceOfMissing;
  throw Failure(name + " has no animation \"" + std::string(animation) + "\"");
}

}  // namespace Engine
