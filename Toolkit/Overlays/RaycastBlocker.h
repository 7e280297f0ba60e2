#pragma once
#include "UI/Image.h"

namespace Toolkit {

// The image over the whole app that takes all touches while the scene changes. Calls to switch it aren't
// counted: the last one decides.
class RaycastBlocker : public Engine::Component {
 public:
  Engine::Required<Engine::UI::Image> image{*this, "image"};

  bool IsBlocking() const { return image->isTouchable; }
  void SetActiveRaycastBlocker(bool isActive) { image->isTouchable = isActive; }
};

}  // namespace Toolkit
