#include "Painting/Modifiers.h"

namespace Engine {

void PaintModifiers::Apply(PaintCommand& command, float pressure, bool isPreview, int seed) const {
  if (IsEmpty()) return;
  Random random{std::uint64_t(seed)};
  const PaintModifier::Stamp stamp{pressure, isPreview, random};
  for (const Item& item : items_) item->ModifyColor(command.color, stamp);
  for (const Item& item : items_) item->ModifyAngle(command.angle, stamp);
  for (const Item& item : items_) item->ModifyOpacity(command.opacity, stamp);
  for (const Item& item : items_) item->ModifyRadius(command.radius, stamp);
  for (const Item& item : items_) item->ModifyScale(command.scale, stamp);
}

void RainbowColor::ModifyColor(Color& color, const Stamp&) {
  phase_ += float(changeMultiplier) * 0.001f;
  if (phase_ >= 1) phase_ -= 1;
  color = gradient.At(phase_);
}

}  // namespace Engine
