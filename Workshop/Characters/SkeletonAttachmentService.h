#pragma once
#include <string>
#include <vector>

#include "Skeleton/SkeletonAnimation.h"

namespace Workshop {

using namespace Engine;

// Objects that ride on a bone of a character: the listed ones and this object's own children. Without a
// character, a bone or an object it switches itself off.
class SkeletonAttachmentService : public Component {
 public:
  Ref<SkeletonAnimation> _skeletonAnimation;
  std::string _boneName;
  std::vector<Ref<SceneObject>> _objectsToAttach;
  bool _followPosition = true, _followRotation = true, _followScale = false;

  void OnCreated() override;
  void OnLateUpdate() override;

 private:
  struct AttachmentData {
    Ref<SceneObject> Target;
    Vec3 PositionOffset;
    float RotationOffset = 0;
  };
  bool Validate();
  void Follow(const Bone& bone, const AttachmentData& attachment) const;

  std::vector<AttachmentData> _attachmentDataList;
};

}  // namespace Workshop
