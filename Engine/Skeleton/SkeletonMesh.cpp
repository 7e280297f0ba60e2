#include "Skeleton/SkeletonMesh.h"

namespace Engine {
namespace {

class MeshBuilder {
 public:
  MeshBuilder(const Skeleton& skeleton, Mesh& mesh, std::vector<int>& pages)
      : skeleton_(skeleton), mesh_(mesh), pages_(pages) {
    mesh.vertices.clear();
    pages.clear();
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
    if (!pages_.empty() && pages_.back() == page) return;
    pages_.push_back(page);
    if (mesh_.parts.size() < pages_.size()) mesh_.parts.emplace_back();
    mesh_.parts[pages_.size() - 1].clear();
  }
  void AddCorner(std::uint32_t vertex) { mesh_.parts[pages_.size() - 1].push_back(first_ + vertex); }
  Color ColorOf(const Slot& slot) const { return skeleton_.color * slot.color * slot.Shown()->color; }

  const Skeleton& skeleton_;
  Mesh& mesh_;
  std::vector<int>& pages_;
  std::vector<Vec2> positions_;
  std::uint32_t first_ = 0;
};

}  // namespace

void BuildMesh(const Skeleton& skeleton, SlotRange range, Mesh& mesh, std::vector<int>& pages) {
  MeshBuilder builder(skeleton, mesh, pages);
  for (std::size_t place = range.first; place < range.end; ++place)
    builder.Add(skeleton.Slots()[std::size_t(skeleton.DrawOrder()[place])]);
  mesh.parts.resize(pages.size());
}

SlotRange AllSlots(const Skeleton& skeleton) { return {0, skeleton.DrawOrder().size()}; }

std::vector<SlotRange> SplitBefore(const Skeleton& skeleton, const std::vector<int>& slots) {
  const auto& order = skeleton.DrawOrder();
  std::vector<bool> startsPart(order.size());
  for (const int slot : slots) startsPart[std::size_t(slot)] = true;
  std::vector<SlotRange> parts{{}};
  for (std::size_t place = 0; place < order.size(); ++place) {
    if (startsPart[std::size_t(order[place])]) parts.push_back({place, place});
    parts.back().end = place + 1;
  }
  return parts;
}

}  // namespace Engine
