#pragma once
#include <span>
#include <vector>

#include "Physics/Collider.h"
#include "Scene/Layers.h"

namespace Engine {

// Finds the run's colliders. Results come in the order in which the colliders were created, into the
// caller's buffer; what doesn't fit is left out.
class Physics {
 public:
  enum class View { Plane, Camera };  // Camera also finds what is only for its rays

  static Physics& Current();

  std::size_t At(Vec2 point, std::span<Collider*> found, unsigned layers = Layer::SeenByRays,
                 View view = View::Plane);
  std::size_t Around(Vec2 center, float radius, std::span<Collider*> found,
                     unsigned layers = Layer::SeenByRays, View view = View::Plane);
  Collider* FirstAt(Vec2 point, unsigned layers = Layer::SeenByRays);
  // What a look through the camera at this point of the plane meets first; of equally near ones the oldest.
  Collider* SeenAt(Vec2 point, unsigned layers = Layer::SeenByRays);

 private:
  friend class Collider;
  void Add(Collider& collider) { colliders_.push_back(&collider); }
  void Remove(const Collider& collider) { std::erase(colliders_, &collider); }

  std::vector<Collider*> colliders_;
};

}  // namespace Engine
