#include "Painting/PaintMirror.h"

#include <algorithm>

#include "Scene/SceneObject.h"

namespace Engine {
namespace {

bool IsSame(const Affine& one, const Affine& other) {
  constexpr float Nearly = 1e-4f;
  return Distance({one.a, one.b}, {other.a, other.b}) < Nearly &&
         Distance({one.c, one.d}, {other.c, other.d}) < Nearly &&
         Distance({one.tx, one.ty}, {other.tx, other.ty}) < Nearly;
}

}  // namespace

void PaintMirror::OnEnabled() { active_ = ActiveList<PaintMirror>::Join(*this); }
void PaintMirror::OnDisabled() { ActiveList<PaintMirror>::Leave(active_, *this); }

Affine PaintMirror::Reflection() const {
  const Vec2 along = Vec2{0, 1}.Rotated(Place().Rotation());
  const float x = along.x, y = along.y;
  const Affine turn{2 * x * x - 1, 2 * x * y, 2 * x * y, 2 * y * y - 1, 0, 0};
  const Vec2 center = Place().Position().XY(), moved = center - turn.Direction(center);
  return {turn.a, turn.b, turn.c, turn.d, moved.x, moved.y};
}

void PaintMirror::FindCopies(std::vector<Affine>& copies) {
  copies.assign(1, Affine());
  for (const PaintMirror* mirror : ActiveList<PaintMirror>::Current().items) {
    const Affine reflection = mirror->Reflection();
    for (std::size_t i = 0, count = copies.size(); i < count; ++i) {
      const Affine copy = reflection * copies[i];
      const bool isThere = std::ranges::any_of(copies, [&](const Affine& c) { return IsSame(c, copy); });
      if (!isThere) copies.push_back(copy);
    }
  }
}

}  // namespace Engine
