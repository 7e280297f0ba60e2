#include "Skeleton/SkeletonRenderer.h"

#include "Skeleton/SkeletonAnimation.h"
#include "Skeleton/SkeletonDrawing.h"

namespace Engine {

const SkeletonAnimation* SkeletonRenderer::Animation() const {
  return Object().GetComponent<SkeletonAnimation>();
}

bool SkeletonRenderer::Build() const {
  const auto* animation = Animation();
  if (!animation || !animation->HasSkeleton()) return false;
  const auto& skeleton = animation->GetSkeleton();
  BuildMesh(skeleton, Slots(skeleton), mesh_, pages_);
  return !mesh_.vertices.empty();
}

Rect SkeletonRenderer::Bounds() const {
  if (!Build()) return Rect::Around(Place().Position().XY(), {});
  return Place().ToWorld().BoundsOf(mesh_.Bounds());
}

void SkeletonRenderer::AddTo(DrawList& list) {
  if (!Build()) return;
  AddSkeletonMesh(mesh_, pages_, *Animation()->Asset(), {.material = material.Get(), .mask = mask},
                  Place().ToWorld(), White, list);
}

}  // namespace Engine
