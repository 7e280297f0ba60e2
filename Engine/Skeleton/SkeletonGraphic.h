#pragma once
#include "Graphics/Mesh.h"
#include "Skeleton/SkeletonPlayer.h"
#include "UI/Graphic.h"

namespace Engine::UI {

// A character of the interface. Its origin stands on the pivot, 100 canvas units to one of the skeleton's.
class SkeletonGraphic : public GraphicElement<SkeletonGraphic>, public SkeletonPlayer {
 public:
  void Draw(const Paint& paint) override;
  Vec2 NaturalSize() const override;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  mutable Mesh mesh_;
  mutable std::vector<int> pages_;
};

}  // namespace Engine::UI
