#pragma once
#include "Scene/Component.h"
#include "Skeleton/SkeletonPlayer.h"
#include "Skeleton/SkeletonRenderer.h"

namespace Engine {

// A character in the world. It moves in the frame's pose phase; its renderer draws it as one piece.
class SkeletonAnimation : public Component, public SkeletonPlayer {
 public:
  // On the same object, added when it has none.
  SkeletonRenderer& GetRenderer();

  void OnCreated() override { GetRenderer(); }
  void OnEnabled() override { StartMoving(*this); }
  void OnDisabled() override { StopMoving(); }
};

}  // namespace Engine
