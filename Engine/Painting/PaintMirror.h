#pragma once
#include <vector>

#include "Core/Maths.h"
#include "Scene/Component.h"

namespace Engine {

// While active, repeats every stroke on the other side of the line through its object along its y axis. Each
// mirror also reflects what those before it reflected.
class PaintMirror : public Component {
 public:
  Affine Reflection() const;

  void OnEnabled() override;
  void OnDisabled() override;

  // The maps that lead from a stroke to all of its copies, the stroke itself first; equal ones once.
  static const std::vector<Affine>& Copies();
};

}  // namespace Engine
