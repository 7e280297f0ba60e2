#pragma once
#include "Physics/Collider.h"
#include "Scene/SceneObject.h"

namespace App::Layout {

// Switches the shapes below its object: those of each child together with those of the child's first child.
class DrawingCollidersController : public Engine::Component {
 public:
  void SwitchColliders(bool isActive) {
    for (const auto& child : Object().Children()) {
      if (child->Children().empty()) continue;
      auto* inner = child->Children().front()->GetComponent<Engine::PolygonCollider>();
      auto* outer = child->GetComponent<Engine::PolygonCollider>();
      if (!inner || !outer) continue;
      inner->SetEnabled(isActive);
      outer->SetEnabled(isActive);
    }
  }
};

}  // namespace App::Layout
