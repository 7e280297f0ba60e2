#include "Skeleton/SkeletonAnimation.h"

namespace Engine {

SkeletonRenderer& SkeletonAnimation::GetRenderer() {
  if (auto* renderer = Object().GetComponent<SkeletonRenderer>()) return *renderer;
  return Object().AddComponent<SkeletonRenderer>();
}

}  // namespace Engine
