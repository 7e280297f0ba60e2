#include "Graphics/MeshRenderer.h"

#include <algorithm>

namespace Engine {

Rect MeshRenderer::Bounds() const { return mesh ? Place().ToWorld().BoundsOf(mesh->Bounds()) : Rect(); }

void MeshRenderer::AddTo(DrawList& list) {
  if (!mesh || color.a <= 0) return;
  for (std::size_t part = 0; part < mesh->parts.size(); ++part) {
    DrawStyle style{.mask = mask};
    if (!materials.empty()) style.material = materials[std::min(part, materials.size() - 1)].Get();
    list.AddTriangles(mesh->vertices, mesh->parts[part], Place().ToWorld(), color, style);
  }
}

}  // namespace Engine
