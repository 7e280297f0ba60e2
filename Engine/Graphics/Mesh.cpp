#include "Graphics/Mesh.h"

namespace Engine {

Rect Mesh::Bounds() const {
  if (vertices.empty()) return {};
  Rect bounds = Rect::Around(vertices.front().position, {});
  for (const Vertex& vertex : vertices) bounds = bounds.Including(Rect::Around(vertex.position, {}));
  return bounds;
}

}  // namespace Engine
