#include "Workshop/Characters/SkeletonAttachmentService.h"

namespace Workshop {

void SkeletonAttachmentService::OnCreated() {
  for (const auto& child : Object().Children()) objectsToAttach.emplace_back(*child);
  if (!Validate()) SetEnabled(false);
}

bool SkeletonAttachmentService::Validate() {
  if (!skeletonAnimation || !skeletonAnimation->HasSkeleton() || boneName.empty()) return false;
  skeletonAnimation->Advance(0);
  const Bone* bone = skeletonAnimation->GetSkeleton().FindBone(boneName);
  if (!bone) return false;
  for (const Ref<SceneObject>& object : objectsToAttach) {
    if (!object) continue;
    const Vec3 place = object->Place().Position();
    _attachmentDataList.push_back({object,
                                   {place.x - bone->WorldX(), place.y - bone->WorldY(), place.z},
                                   object->Place().Rotation() - bone->WorldRotation()});
  }
  return !_attachmentDataList.empty();
}

void SkeletonAttachmentService::OnLateUpdate() {
  if (!skeletonAnimation || !skeletonAnimation->HasSkeleton()) return;
  const Bone* bone = skeletonAnimation->GetSkeleton().FindBone(boneName);
  if (!bone) return;
  for (const AttachmentData& attachment : _attachmentDataList)
    if (attachment.target) Follow(*bone, attachment);
}

void SkeletonAttachmentService::Follow(const Bone& bone, const AttachmentData& attachment) const {
  Transform& place = attachment.target->Place();
  const Vec3 offset = attachment.positionOffset;
  if (followPosition) place.SetPosition(Vec3{bone.WorldX() + offset.x, bone.WorldY() + offset.y, offset.z});
  if (followRotation) place.SetRotation(bone.WorldRotation() + attachment.rotationOffset);
  if (followScale) place.SetLocalScale({bone.WorldScaleX(), bone.WorldScaleY()});
}

}  // namespace Workshop
