#include "Skeleton/SkeletonDrawing.h"

namespace Engine {
namespace {

// Whether a material does no more than the common one, and can be left out. Only without a material is a part
// known to cover what lies beneath it.
bool IsPlain(const Material& material) {
  return material.GetShader()->Name() == SkeletonAsset::Shader && material.blend == Blend::Normal &&
         material.GetColor() == White;
}

}  // namespace

void AddSkeletonMesh(const Mesh& mesh, const std::vector<int>& pages, const SkeletonAsset& asset,
                     const DrawStyle& style, const Affine& place, Color tint, DrawList& list) {
  for (std::size_t i = 0; i < pages.size(); ++i) {
    const auto& page = asset.Materials()[std::size_t(pages[i])];
    const Material* used = style.material ? style.material : page.Get();
    const auto own = used->GetTexture();
    const auto texture = own ? own : page->GetTexture();
    list.AddTriangles(mesh.vertices, mesh.parts[i], place, tint,
                      {texture.Get(), IsPlain(*used) ? nullptr : used, style.mask});
  }
}

}  // namespace Engine
