#pragma once
#include <vector>

#include "Core/Maths.h"
#include "Painting/ActiveList.h"
#include "Scene/Component.h"

namespace Engine {

// While active, repeats every stroke on the other side of the line through its object along its y axis. Each
// mirror also reflects what those before it reflected.
class PaintMirror : public Component {
 public:
  Affine Reflection() const;

  void OnEnabled() override;
  void OnDisabled() override;

  // The maps from a stroke to all of its copies, itself first. Some mirrors make the same copy twice, such as
  // three that meet at equal angles: it counts once.
  static void FindCopies(std::vector<Affine>& copies);

 private:
  Ref<ActiveList<PaintMirror>> active_;
};

}  // namespace Engine
