#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Skeleton/Skeleton.h"

namespace Engine {

// Triangles of a skeleton's slots in their draw order, in the skeleton's space.
struct SkeletonMesh {
  struct Vertex {
    Vec2 position;
    Vec2 texture;
    Color color;
  };
  // Neighbours on the same atlas page are drawn together.
  struct Batch {
    int page = 0;
    std::size_t first = 0, count = 0;  // of the triangles' corners
  };
  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> triangles;
  std::vector<Batch> batches;

  Rect Bounds() const;
};

// Places in the draw order, the last one not included.
struct SlotRange {
  std::size_t first = 0, end = 0;
};

// Reuses the mesh's memory.
void BuildMesh(const Skeleton& skeleton, SlotRange range, SkeletonMesh& mesh);
SlotRange AllSlots(const Skeleton& skeleton);
// Cut before each of the slots, whatever they show: always one part more than slots.
std::vector<SlotRange> SplitBefore(const Skeleton& skeleton, const std::vector<int>& slots);

}  // namespace Engine
