#include "Physics/Physics.h"

#include <array>

#include "Core/Run.h"
#include "Scene/SceneObject.h"

namespace Engine {

Physics& Physics::Current() { return OfRun<Physics>(); }

std::size_t Physics::At(Vec2 point, std::span<Collider*> found, unsigned layers, View view) {
  return Around(point, 0, found, layers, view);
}

std::size_t Physics::Around(Vec2 center, float radius, std::span<Collider*> found, unsigned layers,
                            View view) {
  std::size_t count = 0;
  for (Collider* collider : colliders_) {
    if (count == found.size()) break;
    if (collider->isOnlyForCameraRays && view == View::Plane) continue;
    if (!collider->Touches(center, radius)) continue;
    if (layers & Layer::MaskOf(collider->Object().Layer())) found[count++] = collider;
  }
  return count;
}

Collider* Physics::FirstAt(Vec2 point, unsigned layers) {
  Collider* first = nullptr;
  At(point, {&first, 1}, layers);
  return first;
}

Collider* Physics::SeenAt(Vec2 point, unsigned layers) {
  std::array<Collider*, 64> found;
  const std::size_t count = At(point, found, layers, View::Camera);
  const auto depth = [](const Collider* collider) { return collider->Place().Position().z; };
  const auto nearest = std::min_element(found.begin(), found.begin() + count,
                                        [&](auto* a, auto* b) { return depth(a) < depth(b); });
  return count ? *nearest : nullptr;
}

}  // namespace Engine
