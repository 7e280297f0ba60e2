#include "UI/Graphic.h"

namespace Engine::UI {

void Graphic::OnEnabled() { RectOf(Object()).graphic_ = this; }

void Graphic::OnDisabled() {
  if (auto* rect = Object().GetComponent<RectTransform>(); rect && rect->graphic_ == this)
    rect->graphic_ = nullptr;
}

Rect Graphic::Area() const { return RectOf(Object()).Area(); }

}  // namespace Engine::UI
