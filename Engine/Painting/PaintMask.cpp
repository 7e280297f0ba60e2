#include "Painting/PaintMask.h"

#include "Scene/Layers.h"
#include "Scene/SceneObject.h"

namespace Engine {

void PaintMask::OnEnabled() { active_ = ActiveList<PaintMask>::Join(*this); }
void PaintMask::OnDisabled() { ActiveList<PaintMask>::Leave(active_, *this); }

std::optional<Affine> PaintMask::WorldToUV() const {
  const auto toLocal = (Place().ToWorld() * Affine::Of({}, 0, stretch)).Inverse();
  if (!toLocal) return std::nullopt;
  return Affine{1, 0, 0, 1, 0.5f, 0.5f} * *toLocal;
}

PaintMask* PaintMask::Find(Vec2 worldPoint, unsigned layers) {
  PaintMask* nearest = nullptr;
  float least = 0;
  for (PaintMask* mask : ActiveList<PaintMask>::Current().items) {
    if (!(layers & Layer::MaskOf(mask->Object().Layer()))) continue;
    const float distance = Distance(mask->Place().Position().XY(), worldPoint);
    if (nearest && distance > least) continue;
    nearest = mask;
    least = distance;
  }
  return nearest;
}

}  // namespace Engine
