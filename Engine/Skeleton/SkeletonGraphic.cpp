#include "Skeleton/SkeletonGraphic.h"

#include "Skeleton/SkeletonDrawing.h"
#include "Skeleton/SkeletonMesh.h"

namespace Engine::UI {
namespace {

constexpr float CanvasUnits = 100;

}  // namespace

void SkeletonGraphic::Draw(const Paint& paint) {
  const auto color = ColorFor(paint);
  if (!HasSkeleton() || color.a <= 0) return;
  BuildMesh(GetSkeleton(), AllSlots(GetSkeleton()), mesh_, pages_);
  const Affine place = Place().ToWorld() * Affine::Of({}, 0, {CanvasUnits, CanvasUnits});
  AddSkeletonMesh(mesh_, pages_, *Asset(), {.material = material.Get()}, place, color, paint.list);
}

Vec2 SkeletonGraphic::NaturalSize() const {
  if (!HasSkeleton()) return {};
  BuildMesh(GetSkeleton(), AllSlots(GetSkeleton()), mesh_, pages_);
  return mesh_.Bounds().Size() * CanvasUnits;
}

void SkeletonGraphic::OnEnabled() {
  Graphic::OnEnabled();
  StartMoving(*this);
}

void SkeletonGraphic::OnDisabled() {
  Graphic::OnDisabled();
  StopMoving();
}

}  // namespace Engine::UI
