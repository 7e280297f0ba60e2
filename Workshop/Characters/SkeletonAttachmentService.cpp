#include "Workshop/Characters/SkeletonAttachmentService.h"

namespace Workshop {

void SkeletonAttachmentService::OnCreated() {
  for (const auto& child : Object().Children()) _objectsToAttach.emplace_back(*child);
  if (!Validate()) SetEnabled(false);
}

bool SkeletonAttachmentService::Validate() {
  if (!_skeletonAnimation || !_skeletonAnimation->HasSkeleton() || _boneName.empty()) return false;
  _skeletonAnimation->Advance(0);
  const Bone* bone = _skeletonAnimation->GetSkeleton().FindBone(_boneName);
  if (!bone) return false;
  for (const Ref<SceneObject>& object : _objectsToAttach) {
    if (!object) continue;
    const Vec3 place = object->Place().Position();
    _attachmentDataList.push_back({object,
                                   {place.x - bone->WorldX(), place.y - bone->WorldY(), place.z},
                                   object->Place().Rotation() - bone->WorldRotation()});
  }
  return !_attachmentDataList.empty();
}

void SkeletonAttachmentService::OnLateUpdate() {
  if (!_skeletonAnimation || !_skeletonAnimation->HasSkeleton()) return;
  const Bone* bone = _skeletonAnimation->GetSkeleton().FindBone(_boneName);
  if (!bone) return;
  for (const AttachmentData& attachment : _attachmentDataList)
    if (attachment.Target) Follow(*bone, attachment);
}

void SkeletonAttachmentService::Follow(const Bone& bone, const AttachmentData& attachment) const {
  Transform& place = attachment.Target->Place();
  const Vec3 offset = attachment.PositionOffset;
  if (_followPosition) place.SetPosition(Vec3{bone.WorldX() + offset.x, bone.WorldY() + offset.y, offset.z});
  if (_followRotation) place.SetRotation(bone.WorldRotation() + attachment.RotationOffset);
  if (_followScale) place.SetLocalScale({bone.WorldScaleX(), bone.WorldScaleY()});
}

}  // namespace Workshop
