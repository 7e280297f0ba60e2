#include "UI/LayoutGroup.h"

namespace Engine::UI {

void LayoutGroup::OnEnabled() {
  placed_.clear();
  LayoutController::OnEnabled();
}

LayoutGroup::Children LayoutGroup::ArrangedChildren() const {
  Children children;
  for (const auto& child : Object().Children()) {
    const auto* element = child->GetComponent<LayoutElement>();
    auto* rect = child->GetComponent<RectTransform>();
    if (rect && child->IsAlive() && child->IsActive() && !(element && element->isIgnored))
      children.push_back(rect);
  }
  return children;
}

Vec2 LayoutGroup::Start(Vec2 size, Vec2 content) const {
  const Vec2 spare = size - padding.Total() - content;
  return Vec2{padding.left, padding.top} + spare * Vec2{alignment.x, 1 - alignment.y};
}

bool LayoutGroup::Arrange(bool isForced) {
  const std::vector<Slot> slots = Slots(RectOf(Object()).Size());
  bool hasChanged = false;
  for (std::size_t i = 0; i < slots.size(); ++i) {
    const Slot& slot = slots[i];
    if (!isForced && i < placed_.size() && placed_[i] == slot) continue;
    RectTransform& child = *slot.child;
    child.Anchor(TopLeft);
    const Vec2 size = child.Size();
    child.Size({slot.setsWidth ? slot.place.width : size.x, slot.setsHeight ? slot.place.height : size.y});
    const Vec2 pivot = child.Pivot();
    child.At({slot.place.x + slot.place.width * pivot.x, -slot.place.y - slot.place.height * (1 - pivot.y)});
    hasChanged = true;
  }
  placed_ = slots;
  return hasChanged;
}

}  // namespace Engine::UI
