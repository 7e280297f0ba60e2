#pragma once
#include "UI/Element.h"

namespace Engine::UI {

// Fades, switches off or lets touches through everything on and below its object.
class CanvasGroup : public Element<CanvasGroup> {
 public:
  float alpha = 1;
  bool isInteractable = true;
  bool blocksTouches = true;

  CanvasGroup& Alpha(float value) { return alpha = value, *this; }

  void OnEnabled() override;
  void OnDisabled() override;
};

// Whether all groups above let controls of this object work.
bool IsInteractable(const SceneObject& object);

}  // namespace Engine::UI
