#include "Skeleton/SkeletonDrawing.h"

namespace Engine {

void AddSkeletonMesh(const Mesh& mesh, const std::vector<int>& pages, const SkeletonAsset& asset,
                     const DrawStyle& style, const Affine& place, Color tint, DrawList& list) {
  for (std::size_t i = 0; i < pages.size(); ++i) {
    const auto& page = asset.Materials()[std::size_t(pages[i])];
    const Material* used = style.material ? style.material : page.Get();
    const auto own = used->GetTexture();
    const auto texture = own ? own : page->GetTexture();
    list.AddTriangles(mesh.vertices, mesh.parts[i], place, tint, {texture.Get(), used, style.mask});
  }
}

}  // namespace Engine
