#include "UI/ImageShapes.h"

namespace Engine::UI {
namespace {

struct Outline {
  std::vector<Vec2> points, outward;
  void Add(Vec2 point, Vec2 normal) {
    points.push_back(point);
    outward.push_back(normal);
  }
};

// Counter-clockwise from the right side of the upper right corner.
Outline RoundedOutline(const Rect& area, const std::array<float, 4>& radii, float pixel) {
  const Vec2 min = area.Min(), max = area.Max();
  const std::array<Vec2, 4> corners{max, {min.x, max.y}, min, {max.x, min.y}};
  const std::array<float, 4> radiusOf{radii[1], radii[0], radii[3], radii[2]};
  Outline outline;
  for (std::size_t i = 0; i < 4; ++i) {
    const float radius = radiusOf[i];
    const Vec2 inwards = Vec2{i == 0 || i == 3 ? -1.0f : 1.0f, i < 2 ? -1.0f : 1.0f};
    const int steps = std::clamp(int(std::sqrt(radius / pixel) * 2), 1, 32);
    for (int step = 0; step <= steps; ++step) {
      const Vec2 normal = Vec2{1, 0}.Rotated(90 * (float(i) + float(step) / float(steps)));
      outline.Add(corners[i] + inwards * radius + normal * radius, normal);
    }
  }
  return outline;
}

}  // namespace

Shape RoundedShape(const Rect& area, const Rect& uv, std::array<float, 4> radii, float pixel) {
  const float room = std::min(area.width, area.height);
  const float widest =
      std::max({radii[0] + radii[1], radii[2] + radii[3], radii[0] + radii[3], radii[1] + radii[2]});
  for (float& radius : radii) radius = std::max(0.0f, radius) * (widest > room ? room / widest : 1);
  const Outline outline = RoundedOutline(area, radii, pixel);
  const auto vertexAt = [&](Vec2 place, float alpha) {
    const Vec2 share = (place - area.Min()) * Vec2{1 / area.width, 1 / area.height};
    return Vertex{place, uv.Min() + share * uv.Size(), White.WithAlpha(alpha)};
  };
  Shape shape{{vertexAt(area.Center(), 1)}, {}};
  const auto count = std::uint32_t(outline.points.size());
  for (std::uint32_t i = 0; i < count; ++i) {
    shape.vertices.push_back(vertexAt(outline.points[i] - outline.outward[i] * (pixel / 2), 1));
    shape.vertices.push_back(vertexAt(outline.points[i] + outline.outward[i] * (pixel / 2), 0));
    const std::uint32_t a = 1 + 2 * i, b = 1 + 2 * ((i + 1) % count);
    shape.corners.insert(shape.corners.end(), {0, a, b, a, a + 1, b, b, a + 1, b + 1});
  }
  return shape;
}

Shape PieShape(const Rect& area, const Rect& uv, float amount) {
  Shape shape;
  const auto add = [&](Vec2 share) {
    shape.vertices.push_back({area.Min() + share * area.Size(), uv.Min() + share * uv.Size(), White});
  };
  const auto onEdge = [](float turn) {
    const Vec2 way = Vec2{0, 1}.Rotated(-360 * turn);
    return Vec2{0.5f, 0.5f} + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));
  };
  add({0.5f, 0.5f});
  add(onEdge(0));
  for (const float corner : {0.125f, 0.375f, 0.625f, 0.875f})
    if (corner < amount) add(onEdge(corner));
  add(onEdge(amount));
  for (std::uint32_t i = 2; i < shape.vertices.size(); ++i)
    shape.corners.insert(shape.corners.end(), {0, i - 1, i});
  return shape;
}

}  // namespace Engine::UI
