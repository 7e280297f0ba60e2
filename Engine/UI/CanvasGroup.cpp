#include "UI/CanvasGroup.h"

namespace Engine::UI {

void CanvasGroup::OnEnabled() { Box().group_ = this; }

void CanvasGroup::OnDisabled() {
  if (auto* rect = Object().GetComponent<RectTransform>()) rect->group_ = nullptr;
}

bool IsInteractable(const SceneObject& object) {
  for (const SceneObject* above = &object; above; above = above->Parent())
    if (const auto* group = above->GetComponent<CanvasGroup>(); group && group->IsActive())
      if (!group->isInteractable) return false;
  return true;
}

}  // namespace Engine::UI
