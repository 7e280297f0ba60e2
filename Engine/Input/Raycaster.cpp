#include "Input/Raycaster.h"

#include <array>
#include <tuple>

#include "Core/Run.h"
#include "Graphics/Camera.h"
#include "Graphics/Renderer.h"
#include "Physics/Physics.h"

namespace Engine {

bool RaycastHit::Order::IsAbove(const Order& other) const {
  const auto key = [](const Order& o) {
    return std::tuple(o.isOverlay, o.camera, o.layer, o.sortingOrder, -o.distance, o.depth);
  };
  return key(*this) > key(other);
}

bool RaycastHit::IsBefore(const RaycastHit& a, const RaycastHit& b) {
  if (a.order.IsAbove(b.order)) return true;
  return !b.order.IsAbove(a.order) && a.object.IdOrNone() < b.object.IdOrNone();
}

Raycasters& Raycasters::Current() { return OfRun<Raycasters>(); }

void Raycaster::OnEnabled() { Raycasters::Current().active.push_back(this); }
void Raycaster::OnDisabled() { std::erase(Raycasters::Current().active, this); }

void ColliderRaycaster::Raycast(Vec2 screenPosition, std::vector<RaycastHit>& hits) {
  const Camera* camera = Object().GetComponent<Camera>();
  if (!camera) return;
  const Vec2 point = camera->ToWorld(screenPosition);
  std::array<Collider*, 64> found;
  const std::size_t count = Physics::Current().At(point, found, camera->layers & Layer::SeenByRays);
  for (std::size_t i = 0; i < count; ++i) {
    SceneObject& object = found[i]->Object();
    const Renderer* shown = object.GetComponent<Renderer>();
    const RaycastHit::Order order{
        .camera = camera->depth,
        .layer = shown ? SortingLayers::Current().IndexOf(shown->SortingLayer()) : 0,
        .sortingOrder = shown ? shown->SortingOrder() : 0,
        .distance = object.Place().Position().z,
        .depth = count - i};
    hits.push_back({object, order, point});
  }
}

}  // namespace Engine
