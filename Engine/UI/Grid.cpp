#include <algorithm>

#include "UI/LayoutGroup.h"

namespace Engine::UI {

Grid::Counts Grid::CountsFor(int cells, float width) const {
  const auto divided = [&](int by) { return (cells + by - 1) / by; };
  if (rows > 0) return {std::max(1, divided(rows)), rows};
  if (columns > 0) return {columns, divided(columns)};
  const float room = width - padding.Total().x + spacing.x + 0.001f;
  const int fitting = width < 0 ? cells : std::max(1, int(room / (cell.x + spacing.x)));
  return {std::max(1, fitting), divided(std::max(1, fitting))};
}

Vec2 Grid::SizeOf(Counts counts) const {
  const Vec2 count{float(counts.columns), float(counts.rows)};
  return count * cell + (count - Vec2{1, 1}) * spacing;
}

Vec2 Grid::ContentSize(float width) const {
  const int cells = int(ArrangedChildren().size());
  return SizeOf(CountsFor(cells, width)) + padding.Total();
}

std::vector<LayoutGroup::Slot> Grid::Slots(Vec2 size) const {
  const Children children = ArrangedChildren();
  const Counts counts = CountsFor(int(children.size()), size.x);
  const Counts used{std::min(counts.columns, std::max(1, int(children.size()))), counts.rows};
  const Vec2 start = Start(size, SizeOf(used));
  std::vector<Slot> slots;
  for (int i = 0; i < int(children.size()); ++i) {
    const int column = fillsColumnsFirst ? i / counts.rows : i % counts.columns;
    const int row = fillsColumnsFirst ? i % counts.rows : i / counts.columns;
    const Vec2 corner = start + Vec2{float(column), float(row)} * (cell + spacing);
    slots.push_back({children[std::size_t(i)], {corner.x, corner.y, cell.x, cell.y}, true, true});
  }
  return slots;
}

}  // namespace Engine::UI
