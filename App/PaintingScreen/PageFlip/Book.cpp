#include "App/PaintingScreen/PageFlip/Book.h"

#include <algorithm>

namespace App::PaintingScreen {
namespace {

// Parts of the page's width.
constexpr float ShadowWidth = 0.12f, RoundWidth = 0.05f;
constexpr Color ShadowColor{0.16f, 0.1f, 0.25f, 0.4f};
constexpr float BackInShade = 0.72f;

template <class Distance>
std::vector<Vertex> CutAt(const std::vector<Vertex>& shape, const Distance& inside) {
  std::vector<Vertex> rest;
  for (std::size_t i = 0; i < shape.size(); ++i) {
    const Vertex &from = shape[i], &to = shape[(i + 1) % shape.size()];
    const float a = inside(from.position), b = inside(to.position);
    if (a >= 0) rest.push_back(from);
    if ((a >= 0) == (b >= 0)) continue;
    const float t = a / (a - b);
    rest.push_back(
        {Lerp(from.position, to.position, t), Lerp(from.uv, to.uv, t), Lerp(from.color, to.color, t)});
  }
  return rest;
}

Vec2 Within(Vec2 point, Vec2 center, float radius) {
  const Vec2 way = point - center;
  return way.Length() <= radius ? point : center + way.Normalized() * radius;
}

}  // namespace

void Book::TurnTo(float share) {
  _share = Clamp01(share);
  _hand.reset();
}

Vec2 Book::OnArc() const {
  const Rect area = Area();
  const float across = 1 - 2 * _share;
  return {area.x + across * area.width, area.y + (1 - across * across) * area.height / 2};
}

// The paper doesn't stretch: the corner stays near enough to both ends of the spine.
Vec2 Book::Corner() const {
  const Rect area = Area();
  const Vec2 foot = area.Min(), head{area.x, area.Max().y};
  return Within(Within(_hand.value_or(OnArc()), foot, area.width), head, area.Size().Length());
}

Book::Fold Book::GetFold() const {
  const Vec2 from{Area().Max().x, Area().y}, to = Corner();
  return {Lerp(from, to, 0.5f), from == to ? Vec2{1, 0} : (from - to).Normalized()};
}

CachedAnimationFrameData Book::KeyFrame() const {
  constexpr Vec2 PivotOfBend{1, 0.35f};
  const Rect area = Area();
  const Vec2 corner = Corner(), middle = GetFold().middle, way = Vec2{area.Max().x, area.y} - middle;
  const float foot = middle.x - way.y * std::tan(std::atan2(way.y, way.x));
  const Vec2 end{std::max(area.x, foot), area.y};  // of the bend, on the page's lower edge
  const float angle = AngleOf(end - middle), bend = angle > -90 ? angle + 270 : angle + 90;
  const float back = AngleOf(end - corner);
  const auto inWorld = [&](Vec2 point) { return Vec3(Place().ToWorld().Point(point)); };
  const Vec3 hinge = inWorld(end), turned{0, 0, bend};
  return {inWorld(corner),
          {0, 0, back - bend},
          inWorld(area.Min()),
          {0, 0, -bend},
          hinge,
          turned,
          PivotOfBend,
          hinge,
          turned,
          hinge,
          {0, 0, bend - back}};
}

Book::Shape Book::PageShape() const {
  const Rect area = Area(), uv = page->UV();
  const Vec2 low = area.Min(), high = area.Max(), from = uv.Min(), to = uv.Max();
  return {{low, from, White},
          {{high.x, low.y}, {to.x, from.y}, White},
          {high, to, White},
          {{low.x, high.y}, {from.x, to.y}, White}};
}

Rect Book::Uncovered() const {
  constexpr float AtTheBend = 0.01f;  // its edge is soft
  if (!page || _share >= 1) return {0, 0, 1, 1};
  const Fold fold = GetFold();
  Vec2 from{1, 1}, to;
  for (const Vertex& corner : CutAt(PageShape(), [&](Vec2 point) { return fold.Beyond(point); })) {
    const Vec2 fromFoot = corner.position - Area().Min();
    const Vec2 place{fromFoot.x / Area().width, fromFoot.y / Area().height};
    from = {std::min(from.x, place.x - AtTheBend), std::min(from.y, place.y - AtTheBend)};
    to = {std::max(to.x, place.x + AtTheBend), std::max(to.y, place.y + AtTheBend)};
  }
  return from.x < to.x ? Rect::FromCorners(from, to) : Rect();
}

void Book::Draw(const UI::Paint& paint) {
  if (!page || _share >= 1) return;
  const Fold fold = GetFold();
  DrawShadow(paint, fold);
  DrawFront(paint, fold);
  DrawBack(paint, fold);
}

void Book::DrawFront(const UI::Paint& paint, const Fold& fold) const {
  const Shape front = CutAt(PageShape(), [&](Vec2 point) { return -fold.Beyond(point); });
  Draw(paint, front, page->GetTexture().Get());
}

void Book::DrawShadow(const UI::Paint& paint, const Fold& fold) const {
  const float width = ShadowWidth * Area().width;
  Shape shadow = CutAt(PageShape(), [&](Vec2 point) { return fold.Beyond(point); });
  shadow = CutAt(shadow, [&](Vec2 point) { return width - fold.Beyond(point); });
  for (Vertex& corner : shadow)
    corner.color = ShadowColor.WithAlpha(ShadowColor.a * (1 - fold.Beyond(corner.position) / width));
  Draw(paint, shadow, nullptr);
}

// Seen from behind, left and right change places.
Vec2 Book::BackUV(Vec2 place) const {
  const Rect area = Area(), uv = backPage->UV();
  return {uv.x + uv.width * (area.Max().x - place.x) / area.width,
          uv.y + uv.height * (place.y - area.y) / area.height};
}

// The page is round where it bends, and so darker there.
void Book::DrawBack(const UI::Paint& paint, const Fold& fold) const {
  const float width = RoundWidth * Area().width;
  const Color color = backPage ? White : back;
  const Shape turned = CutAt(PageShape(), [&](Vec2 point) { return fold.Beyond(point); });
  const auto draw = [&](Shape part) {
    for (Vertex& corner : part) {
      const float beyond = fold.Beyond(corner.position);
      const float light = Lerp(BackInShade, 1.0f, Clamp01(beyond / width));
      corner.color = {color.r * light, color.g * light, color.b * light, 1};
      if (backPage) corner.uv = BackUV(corner.position);
      corner.position -= fold.direction * (2 * beyond);
    }
    Draw(paint, part, backPage ? backPage->GetTexture().Get() : nullptr);
  };
  draw(CutAt(turned, [&](Vec2 point) { return width - fold.Beyond(point); }));
  draw(CutAt(turned, [&](Vec2 point) { return fold.Beyond(point) - width; }));
}

void Book::Draw(const UI::Paint& paint, const Shape& shape, const Texture* texture) const {
  std::vector<std::uint32_t> corners;
  for (std::uint32_t i = 2; i < shape.size(); ++i) corners.insert(corners.end(), {0, i - 1, i});
  if (!corners.empty())
    paint.list.AddTriangles(shape, corners, Place().ToWorld(), ColorFor(paint), {texture});
}

}  // namespace App::PaintingScreen
