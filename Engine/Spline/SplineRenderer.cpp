#include "Spline/SplineRenderer.h"

namespace Engine {
namespace {

SplineProfile ProfileOf(const Sprite& sprite) {
  const float width = sprite.PixelSize().x;
  return {sprite.UV(), sprite.Size(), sprite.Border().left / width, sprite.Border().right / width};
}

}  // namespace

void SplineRenderer::SetProfile(std::vector<Shared<Sprite>> variants) {
  profile_ = std::move(variants);
  look_.variants.clear();
  for (const auto& sprite : profile_) look_.variants.push_back(ProfileOf(*sprite));
  builtVersion_ = 0;
}

const Mesh& SplineRenderer::BakeMesh() const {
  if (builtVersion_ == spline.Version()) return mesh_;
  BuildMesh(spline, look_, mesh_);
  builtVersion_ = spline.Version();
  return mesh_;
}

Rect SplineRenderer::Bounds() const {
  if (BakeMesh().vertices.empty()) return Rect::Around(Place().Position().XY(), {});
  return Place().ToWorld().BoundsOf(mesh_.Bounds());
}

void SplineRenderer::AddTo(DrawList& list) {
  if (color.a <= 0) return;
  BakeMesh();
  for (std::size_t variant = 0; variant < mesh_.parts.size(); ++variant) {
    const Texture* texture = variant < profile_.size() ? profile_[variant]->GetTexture().Get() : nullptr;
    list.AddTriangles(mesh_.vertices, mesh_.parts[variant], Place().ToWorld(), color,
                      {texture, material.Get(), mask});
  }
}

}  // namespace Engine
