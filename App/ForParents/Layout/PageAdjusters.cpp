#include "App/ForParents/Layout/PageAdjusters.h"

#include "App/ForParents/Layout/ParentsStyle.h"

namespace App::ForParents {
namespace {

float WidthOf(const Component& part) { return UI::RectOf(part.Object()).Size().x; }

}  // namespace

void CanvasAdjuster::UpdateLayout() {
  const Vec2 reference = IsVertical() ? Vec2{1080, 1440} : Vec2{1440, 1080};
  Object().Get<UI::Canvas>().Reference(reference, IsHorizontalPhone() ? 0 : 1);
}

void PageAdjuster::UpdateLayout() {
  auto& page = Object().Get<UI::Stack>();
  page.padding.left = page.padding.right = std::max(LeastMargin, (WidthOf(*this) - LongestLine) / 2);
}

void ColumnAdjuster::UpdateLayout() {
  auto& stack = Object().Get<UI::Stack>();
  stack.isColumn = WidthOf(*this) < switchThreshold;
  stack.isReversed = !stack.isColumn && isReversedInRow != ReadsFromRight();
}

}  // namespace App::ForParents
