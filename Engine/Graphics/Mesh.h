#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Core/Maths.h"
#include "Graphics/Shared.h"

namespace Engine {

struct Vertex {
  Vec2 position;
  Vec2 uv;
  Color color;
};

// Triangles with a material each part. Changes are seen by everybody who draws it.
struct Mesh : Tracked {
  std::string name;
  std::vector<Vertex> vertices;
  std::vector<std::vector<std::uint32_t>> parts;  // three corners a triangle

  Rect Bounds() const;
  void Destroy() { EndLife(); }
};

}  // namespace Engine
