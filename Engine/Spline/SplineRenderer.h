#pragma once
#include <vector>

#include "Graphics/Renderer.h"
#include "Graphics/Sprite.h"
#include "Spline/SplineMesh.h"

namespace Engine {

// A smooth line in its object's space. Changes of the spline show by themselves.
class SplineRenderer : public Renderer {
 public:
  Spline spline;
  Shared<Material> material;  // none: the plain one
  Color color;
  MaskInteraction mask = MaskInteraction::None;

  // One sprite for each variant of the points. Its left and right borders become the ends of an open line.
  void SetProfile(std::vector<Shared<Sprite>> variants);

  // The triangles for the spline as it is now.
  const Mesh& BakeMesh() const;
  Rect Bounds() const override;
  void AddTo(DrawList& list) override;

 private:
  std::vector<Shared<Sprite>> profile_;
  SplineLook look_{{SplineProfile()}};
  mutable Mesh mesh_;
  mutable std::uint64_t builtVersion_ = 0;
};

}  // namespace Engine
