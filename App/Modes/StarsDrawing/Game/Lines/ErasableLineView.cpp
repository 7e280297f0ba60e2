#include "App/Modes/StarsDrawing/Game/Lines/ErasableLineView.h"

#include "App/Modes/StarsDrawing/Game/StarsArt.h"

namespace App::StarsDrawing {
namespace {

constexpr int Erased = 1;  // the variant of a segment that shows nothing any more

struct ShapeLook {
  SheetPart picture;
  float height;
  Color color;
};
const ShapeLook Looks[] = {
    {SheetPart::LineDashes, 0.3f, Color::Hex(0x9CD9F9, 0.7f)},
    {SheetPart::LineBody, 0.3f, Color::Hex(0xFFF8EC, 0.65f)},
};

// A closed line ends with its first point again; its spline doesn't repeat it.
std::vector<SplinePoint> SplineThrough(const std::vector<Vec2>& points, const std::vector<TangentMode>& modes,
                                       float height) {
  const bool isClosed = points.front() == points.back();
  const std::size_t count = points.size() - std::size_t(isClosed);
  std::vector<SplinePoint> spline;
  for (std::size_t i = 0; i < count; ++i) {
    auto& point = spline.emplace_back(SplinePoint{.position = points[i], .height = height});
    const bool isEnd = i == 0 || i == count - 1;
    if (modes[i] == TangentMode::Linear || (isEnd && !isClosed)) continue;
    const Tangents tangents =
        SmoothTangents(points[i], points[(i + count - 1) % count], points[(i + 1) % count]);
    point.mode = TangentMode::Continuous;
    point.leftTangent = tangents.left;
    point.rightTangent = tangents.right;
  }
  return spline;
}

}  // namespace

void ErasableLineView::OnCreated() {
  for (const ShapeLook& look : Looks) {
    auto& shape = Object().AddChild("Shape").AddComponent<SplineRenderer>();
    shape.SetProfile({SpriteOf(look.picture), SpriteOf(SheetPart::Nothing)});
    _shapes.push_back(&shape);
  }
  SetAlpha(0);
}

void ErasableLineView::Show(const ErasableLine& line, const std::vector<TangentMode>& tangentModes) {
  for (std::size_t i = 0; i < _shapes.size(); ++i) {
    _shapes[i]->spline.SetPoints(SplineThrough(line.Points(), tangentModes, Looks[i].height));
    _shapes[i]->spline.SetOpen(line.Points().front() != line.Points().back());
  }
}

void ErasableLineView::Erase(int segment) {
  for (std::size_t i = 1; i < _shapes.size(); ++i) _shapes[i]->spline.Change(segment).variant = Erased;
}

void ErasableLineView::SetAlpha(float alpha) {
  for (std::size_t i = 0; i < _shapes.size(); ++i)
    _shapes[i]->color = Looks[i].color.WithAlpha(Looks[i].color.a * alpha);
}

void ErasableLineView::SetSortingOrder(int order) {
  for (std::size_t i = 0; i < _shapes.size(); ++i) _shapes[i]->SetSortingOrder(order + int(i));
}

}  // namespace App::StarsDrawing
