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
  Ref<SkeletonAnimation> skeletonAnimation;
  std::string boneName;
  std::vector<Ref<SceneObject>> objectsToAttach;
  bool followPosition = true, followRotation = true, followScale = false;

  void OnCreated() override;
  void OnLateUpdate() override;

 private:
  struct AttachmentData {
    Ref<SceneObject> target;
    Vec3 positionOffset;
    float rotationOffset = 0;
  };
  bool Validate();
  void Follow(const Bone& bone, const AttachmentData& attachment) const;

  std::vector<AttachmentData> _attachmentDataList;
};

}  // namespace Workshop
