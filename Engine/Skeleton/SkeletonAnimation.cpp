#include "Skeleton/SkeletonAnimation.h"

#include "Async/FrameLoop.h"
#include "Core/Time.h"

namespace Engine {

SkeletonRenderer& SkeletonAnimation::GetRenderer() {
  if (auto* renderer = Object().GetComponent<SkeletonRenderer>()) return *renderer;
  return Object().AddComponent<SkeletonRenderer>();
}

void SkeletonAnimation::OnEnabled() {
  FrameLoop::Current().At(Phase::Poses).Add(*this, &SkeletonAnimation::Pose);
}

void SkeletonAnimation::OnDisabled() {
  FrameLoop::Current().At(Phase::Poses).Remove(*this, &SkeletonAnimation::Pose);
}

void SkeletonAnimation::Pose() { Advance(Time::Delta()); }

}  // namespace Engine
