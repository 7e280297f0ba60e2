#pragma once
#include <vector>

#include "Input/PointerEvent.h"
#include "Scene/Component.h"

namespace Engine {

// Finds objects under a screen position, for the event system.
class Raycaster : public Component {
 public:
  virtual void Raycast(Vec2 screenPosition, std::vector<RaycastHit>& hits) = 0;

  void OnEnabled() override;
  void OnDisabled() override;
};

struct Raycasters {
  std::vector<Raycaster*> active;
  static Raycasters& Current();
};

// On a camera's object: lets pointers reach the colliders that it sees, below the interface.
class ColliderRaycaster : public Raycaster {
 public:
  void Raycast(Vec2 screenPosition, std::vector<RaycastHit>& hits) override;
};

}  // namespace Engine
