#pragma once
#include <optional>

#include "Async/Task.h"
#include "Graphics/Camera.h"
#include "Scene/SceneObject.h"

namespace App::StarsDrawing {

using namespace Engine;

// On the game's camera: glides to what the child shall see, and keeps it in sight when the screen changes its
// shape. The sky behind fills the screen, whatever the camera looks at.
class CameraService : public Component {
 public:
  Required<SceneObject> sky{*this, "sky"};

  // Shows all of the bounds, with a margin around them.
  Task<> Focus(Rect bounds, float sizeMultiplier, float duration);

  void OnLateUpdate() override;

 private:
  struct Target {
    Rect bounds;
    float sizeMultiplier = 1;
  };
  float SizeFor(const Target& target) const;
  void KillMoves();

  std::optional<Target> _target;
  float _screenAspectRatio = 0;
};

}  // namespace App::StarsDrawing
