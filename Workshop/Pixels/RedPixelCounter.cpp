#include "Workshop/Pixels/RedPixelCounter.h"

#include <algorithm>

#include "Core/Log.h"
#include "Graphics/SpriteRenderer.h"

namespace Workshop {
namespace {

bool IsRed(const std::uint8_t* pixel) {
  constexpr int Much = 229, Little = 26;  // nine tenths, one tenth
  return pixel[0] > Much && pixel[1] < Little && pixel[2] < Little && pixel[3] > Much;
}

Rect TextureArea(const Mesh& mesh) {
  Vec2 min{1, 1}, max{0, 0};
  for (const Vertex& vertex : mesh.vertices) {
    min = {std::min(min.x, vertex.uv.x), std::min(min.y, vertex.uv.y)};
    max = {std::max(max.x, vertex.uv.x), std::max(max.y, vertex.uv.y)};
  }
  return Rect::FromCorners(min, max);
}

float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

std::optional<Vec2> PlaceOnTriangle(const Vertex& a, const Vertex& b, const Vertex& c, Vec2 uv) {
  const Vec2 toB = b.uv - a.uv, toC = c.uv - a.uv, way = uv - a.uv;
  const float area = Cross(toB, toC);
  if (area == 0) return std::nullopt;
  const float shareB = Cross(way, toC) / area, shareC = Cross(toB, way) / area;
  if (shareB < 0 || shareC < 0 || shareB + shareC > 1) return std::nullopt;
  return a.position + (b.position - a.position) * shareB + (c.position - a.position) * shareC;
}

}  // namespace

std::vector<Vec2> RedPixels(const Texture& texture, const Rect& part) {
  const Vec2 size = texture.Size();
  const int left = int(part.Min().x * size.x), bottom = int(part.Min().y * size.y);
  const int width = int(part.Size().x * size.x), height = int(part.Size().y * size.y);
  std::vector<Vec2> found;
  if (width <= 0 || height <= 0) return found;
  const Engine::Image pixels = texture.Read(left, bottom, width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      if (IsRed(pixels.Row(y) + 4 * x))
        found.emplace_back(float(left + x) / size.x, float(bottom + y) / size.y);
  return found;
}

std::optional<Vec2> PlaceOnMesh(const Mesh& mesh, Vec2 uv) {
  for (const auto& corners : mesh.parts)
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3) {
      const auto corner = [&](std::size_t n) -> const Vertex& { return mesh.vertices[corners[i + n]]; };
      if (const auto place = PlaceOnTriangle(corner(0), corner(1), corner(2), uv)) return place;
    }
  return std::nullopt;
}

void RedPixelCounter::SpawnMarkers() {
  if (!buildMarker || spawnInterval <= 0)
    return Log::Error(Object().Path() + " has no marker or no interval");
  if (!targetRenderer->mesh || targetRenderer->materials.empty())
    return Log::Error(Object().Path() + " has no mesh with a texture");
  for (const auto& marker : std::vector(pointsContainer->Children())) marker->DestroyNow();
  const Mesh& mesh = *targetRenderer->mesh;
  const auto texture = targetRenderer->materials.front()->GetTexture();
  if (!texture) return Log::Error(Object().Path() + " has a material without a texture");
  const std::vector<Vec2> red = RedPixels(*texture, TextureArea(mesh));
  for (std::size_t i = 0; i < red.size(); i += std::size_t(spawnInterval)) Spawn(red[i]);
}

void RedPixelCounter::Spawn(Vec2 uv) {
  const auto place = PlaceOnMesh(*targetRenderer->mesh, uv);
  if (place)
    pointsContainer->AddChild("Point", buildMarker)
        .Place()
        .SetPosition(targetRenderer->Place().WorldPoint(*place));
}

namespace {

// White, with a red bar.
Shared<Texture> Guide() {
  Engine::Image image(64, 64);
  std::ranges::fill(image.bytes, std::uint8_t{255});
  for (int x = 8; x < 56; ++x) image.Row(32)[4 * x + 1] = image.Row(32)[4 * x + 2] = 0;
  return MakeShared<Texture>(image);
}

Shared<Mesh> Square(float half) {
  const auto mesh = MakeShared<Mesh>();
  for (const Vec2 uv : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}})
    mesh->vertices.push_back({(uv * 2 - Vec2{1, 1}) * half, uv, White});
  mesh->parts = {{0, 1, 2, 0, 2, 3}};
  return mesh;
}

void BuildMarker(SceneObject& marker) {
  auto& heart = marker.AddComponent<SpriteRenderer>();
  heart.SetSprite(UI::SpriteNamed("UI/Heart"));
  heart.SetColor(Color::Hex(0x8C63D9));
  heart.SetSortingOrder(1);
  marker.Place().SetLocalScale(0.5f / heart.Size().x);
}

}  // namespace

void BuildRedPixels(SceneObject& scene, UI::Canvas&) {
  auto& picture = scene.AddChild("Guide").AddComponent<MeshRenderer>();
  picture.mesh = Square(3);
  picture.materials = {MakeShared<Material>()};
  picture.materials.front()->SetTexture(Guide());
  auto& counter = scene.AddChild("Counter").AddComponent<RedPixelCounter>();
  counter.targetRenderer = picture;
  counter.pointsContainer = scene.AddChild("Points");
  counter.buildMarker = BuildMarker;
}

}  // namespace Workshop
