#include <algorithm>
#include <numeric>

#include "UI/LayoutGroup.h"

namespace Engine::UI {
namespace {

float FlexibleOf(const RectTransform& child, bool isHeight) {
  const auto* element = child.Object().GetComponent<LayoutElement>();
  if (!element) return 0;
  return isHeight ? element->flexible.y : element->flexible.x;
}

float Sum(const std::vector<float>& lengths) { return std::accumulate(lengths.begin(), lengths.end(), 0.0f); }
float Largest(const std::vector<float>& lengths) {
  return lengths.empty() ? 0 : *std::ranges::max_element(lengths);
}

}  // namespace

std::vector<float> Stack::Widths(const Children& children, float room) const {
  std::vector<float> lengths;
  for (RectTransform* child : children)
    lengths.push_back(widths == ChildSize::Own ? child->Size().x : NaturalWidth(child->Object()));
  if (widths != ChildSize::Own && room >= 0) Share(children, lengths, room, false);
  return lengths;
}

std::vector<float> Stack::Heights(const Children& children, const std::vector<float>& childWidths,
                                  float room) const {
  std::vector<float> lengths;
  for (std::size_t i = 0; i < children.size(); ++i)
    lengths.push_back(heights == ChildSize::Own ? children[i]->Size().y
                                                : NaturalHeight(children[i]->Object(), childWidths[i]));
  if (heights != ChildSize::Own && room >= 0) Share(children, lengths, room, true);
  return lengths;
}

// Along the stack the children share the room. Across it, those that stretch get all of it.
void Stack::Share(const Children& children, std::vector<float>& lengths, float room, bool isHeight) const {
  const bool isStretched = (isHeight ? heights : widths) == ChildSize::Stretch;
  const auto weightOf = [&](std::size_t i) {
    const float flexible = FlexibleOf(*children[i], isHeight);
    return isStretched && flexible <= 0 ? 1 : flexible;
  };
  if (isHeight != isColumn) {
    for (std::size_t i = 0; i < lengths.size(); ++i)
      lengths[i] = weightOf(i) > 0 ? room : std::min(lengths[i], room);
    return;
  }
  const float content = Sum(lengths);
  const float spare = room - spacing * float(lengths.size() - 1) - content;
  float weights = 0;
  for (std::size_t i = 0; i < lengths.size(); ++i) weights += weightOf(i);
  for (std::size_t i = 0; i < lengths.size(); ++i) {
    if (spare > 0 && weights > 0) lengths[i] += spare * weightOf(i) / weights;
    if (spare < 0 && content > 0) lengths[i] = std::max(0.0f, lengths[i] + spare * lengths[i] / content);
  }
}

Vec2 Stack::ContentSize(float width) const {
  const Children children = ArrangedChildren();
  const auto childWidths = Widths(children, width < 0 ? -1 : width - padding.Total().x);
  const auto childHeights = Heights(children, childWidths, -1);
  const float gaps = spacing * float(std::max<std::size_t>(children.size(), 1) - 1);
  const Vec2 content = isColumn ? Vec2{Largest(childWidths), Sum(childHeights) + gaps}
                                : Vec2{Sum(childWidths) + gaps, Largest(childHeights)};
  return content + padding.Total();
}

std::vector<LayoutGroup::Slot> Stack::Slots(Vec2 size) const {
  Children children = ArrangedChildren();
  if (isReversed) std::ranges::reverse(children);
  const Vec2 room = size - padding.Total();
  const auto childWidths = Widths(children, std::max(0.0f, room.x));
  const auto childHeights = Heights(children, childWidths, std::max(0.0f, room.y));
  const float gaps = spacing * float(std::max<std::size_t>(children.size(), 1) - 1);
  const Vec2 start =
      Start(size, isColumn ? Vec2{0, Sum(childHeights) + gaps} : Vec2{Sum(childWidths) + gaps, 0});
  float along = isColumn ? start.y : start.x;
  std::vector<Slot> slots;
  for (std::size_t i = 0; i < children.size(); ++i) {
    const Vec2 own{childWidths[i], childHeights[i]};
    const Vec2 across = Start(size, own);
    const Vec2 corner = isColumn ? Vec2{across.x, along} : Vec2{along, across.y};
    slots.push_back({children[i],
                     {corner.x, corner.y, own.x, own.y},
                     widths != ChildSize::Own,
                     heights != ChildSize::Own});
    along += (isColumn ? own.y : own.x) + spacing;
  }
  return slots;
}

}  // namespace Engine::UI
