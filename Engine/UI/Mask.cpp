#include "UI/Mask.h"

namespace Engine::UI {

void Mask::PushTo(DrawList& list) const {
  const Rect area = Box().Area();
  if (!shape) return list.PushClip(Place().ToWorld(), area);
  list.PushClip(MakeQuad(Place().ToWorld(), area, shape->UV()), shape->GetTexture().Get());
}

void Mask::OnEnabled() { Box().mask_ = this; }

void Mask::OnDisabled() {
  if (auto* rect = Object().GetComponent<RectTransform>()) rect->mask_ = nullptr;
}

}  // namespace Engine::UI
