#include "App/ForParents/Layout/Pairs.h"

#include "App/ForParents/Layout/ParentsStyle.h"

namespace App::ForParents {
namespace {

constexpr float LeastCellWidth = 440;
constexpr Vec2 Spacing{24, 20};

int ColumnsAt(float width) { return width < 2 * LeastCellWidth ? 1 : 2; }

}  // namespace

Vec2 Pairs::ContentSize(float width) const {
  const int columns = ColumnsAt(width), rows = (int(ArrangedChildren().size()) + columns - 1) / columns;
  return {LeastCellWidth, std::max(0.0f, float(rows) * (cellHeight + Spacing.y) - Spacing.y)};
}

std::vector<UI::LayoutGroup::Slot> Pairs::Slots(Vec2 size) const {
  const int columns = ColumnsAt(size.x);
  const Vec2 cell{(size.x + Spacing.x) / float(columns) - Spacing.x, cellHeight};
  std::vector<Slot> slots;
  for (UI::RectTransform* child : ArrangedChildren()) {
    const int row = int(slots.size()) / columns, inRow = int(slots.size()) % columns;
    const int column = ReadsFromRight() ? columns - 1 - inRow : inRow;
    const Vec2 corner = Vec2{float(column), float(row)} * (cell + Spacing);
    slots.push_back({child, {corner.x, corner.y, cell.x, cell.y}, true, true});
  }
  return slots;
}

Pairs& AddPairs(UI::Parent page, std::string name, float cellHeight) {
  Pairs& pairs = UI::Add<Pairs>(page, std::move(name));
  pairs.cellHeight = cellHeight;
  return pairs;
}

}  // namespace App::ForParents
