#include "Skeleton/SkeletonMesh.h"

#include <algorithm>

namespace Engine {
namespace {

class MeshBuilder {
 public:
  MeshBuilder(const Skeleton& skeleton, SkeletonMesh& mesh) : skeleton_(skeleton), mesh_(mesh) {
    mesh.vertices.clear();
    mesh.triangles.clear();
    mesh.batches.clear();
  }

  void Add(const Slot& slot) {
    if (const auto* region = dynamic_cast<const RegionAttachment*>(slot.Shown())) AddRegion(slot, *region);
    if (const auto* mesh = dynamic_cast<const MeshAttachment*>(slot.Shown())) AddMesh(slot, *mesh);
  }

 private:
  void AddRegion(const Slot& slot, const RegionAttachment& region) {
    const auto& world = skeleton_.BoneOf(slot).world;
    Begin(region.region->page);
    for (const std::uint32_t corner : {0, 1, 2, 2, 3, 0}) AddCorner(corner);
    for (std::size_t i = 0; i < 4; ++i)
      mesh_.vertices.push_back({world.Point(region.corners[i]), region.texturePoints[i], ColorOf(slot)});
  }

  void AddMesh(const Slot& slot, const MeshAttachment& mesh) {
    mesh.WorldVertices(skeleton_, slot, positions_);
    Begin(mesh.region->page);
    for (const auto corner : mesh.triangles) AddCorner(corner);
    for (std::size_t i = 0; i < positions_.size(); ++i)
      mesh_.vertices.push_back({positions_[i], mesh.texturePoints[i], ColorOf(slot)});
  }

  void Begin(int page) {
    first_ = std::uint32_t(mesh_.vertices.size());
    if (mesh_.batches.empty() || mesh_.batches.back().page != page)
      mesh_.batches.push_back({page, mesh_.triangles.size()});
  }
  void AddCorner(std::uint32_t vertex) {
    mesh_.triangles.push_back(first_ + vertex);
    ++mesh_.batches.back().count;
  }
  Color ColorOf(const Slot& slot) const { return skeleton_.color * slot.color * slot.Shown()->color; }

  const Skeleton& skeleton_;
  SkeletonMesh& mesh_;
  std::vector<Vec2> positions_;
  std::uint32_t first_ = 0;
};

}  // namespace

Rect SkeletonMesh::Bounds() const {
  if (vertices.empty()) return {};
  Vec2 min = vertices.front().position, max = min;
  for (const auto& vertex : vertices) {
    min = {std::min(min.x, vertex.position.x), std::min(min.y, vertex.position.y)};
    max = {std::max(max.x, vertex.position.x), std::max(max.y, vertex.position.y)};
  }
  return Rect::FromCorners(min, max);
}

void BuildMesh(const Skeleton& skeleton, SlotRange range, SkeletonMesh& mesh) {
  MeshBuilder builder(skeleton, mesh);
  for (std::size_t place = range.first; place < range.end; ++place)
    builder.Add(skeleton.Slots()[std::size_t(skeleton.DrawOrder()[place])]);
}

SlotRange AllSlots(const Skeleton& skeleton) { return {0, skeleton.DrawOrder().size()}; }

std::vector<SlotRange> SplitBefore(const Skeleton& skeleton, const std::vector<int>& slots) {
  std::vector<SlotRange> parts{{}};
  const auto& order = skeleton.DrawOrder();
  for (std::size_t place = 0; place < order.size(); ++place) {
    if (std::ranges::find(slots, order[place]) != slots.end()) parts.push_back({place, place});
    parts.back().end = place + 1;
  }
  return parts;
}

}  // namespace Engine
