#pragma once
#include "Graphics/Renderer.h"
#include "Skeleton/SkeletonMesh.h"

namespace Engine {

class SkeletonAnimation;

// Draws the skeleton of its object as it is at that moment: what was set a line before shows.
class SkeletonRenderer : public Renderer {
 public:
  // In place of the pages' own materials. The pages' textures serve it when it has none.
  Shared<Material> material;
  MaskInteraction mask = MaskInteraction::None;

  Rect Bounds() const override;
  void AddTo(DrawList& list) override;

 protected:
  virtual const SkeletonAnimation* Animation() const;
  virtual SlotRange Slots(const Skeleton& skeleton) const { return AllSlots(skeleton); }

 private:
  bool Build() const;

  mutable Mesh mesh_;
  mutable std::vector<int> pages_;
};

}  // namespace Engine
