#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "Core/Maths.h"

namespace Engine {

class Skeleton;
class Slot;
struct AtlasRegion;

// What a slot can show. It belongs to the skeleton's data and is the same for all who use that.
struct Attachment {
  std::string name;
  Color color;

  Attachment() = default;
  Attachment(const Attachment&) = default;
  virtual ~Attachment() = default;
};

// A picture of the atlas on a rectangle that follows the slot's bone.
struct RegionAttachment : Attachment {
  const AtlasRegion* region = nullptr;
  Vec2 position;
  float rotation = 0;
  Vec2 scale{1, 1};
  Vec2 size;
  std::array<Vec2, 4> corners;        // in the bone's space, counter-clockwise from the lower left
  std::array<Vec2, 4> texturePoints;  // one a corner
};

// How one bone moves a vertex.
struct Influence {
  int bone = 0;
  Vec2 position;
  float weight = 1;
};

// Vertices that one or more bones move. Animations may shift each influence.
struct VertexAttachment : Attachment {
  std::vector<Influence> influences;
  std::vector<std::uint32_t> influenceEnds;  // per vertex: one past its last influence

  std::size_t VertexCount() const { return influenceEnds.size(); }
  // In the skeleton's space, for its current pose. Reuses the target's memory.
  void WorldVertices(const Skeleton& skeleton, const Slot& slot, std::vector<Vec2>& target) const;
};

struct MeshAttachment : VertexAttachment {
  const AtlasRegion* region = nullptr;
  std::vector<Vec2> picturePoints;  // one a vertex: its place on the picture, 0 to 1 from the lower left
  std::vector<Vec2> texturePoints;  // the same on the atlas page
  std::vector<std::uint32_t> triangles;
  const MeshAttachment* deformsWith = nullptr;  // the mesh whose deformations this one shares
};

// A curve of cubic pieces: per anchor the handle before it, the anchor, the handle after it.
struct PathAttachment : VertexAttachment {
  bool closed = false;
  std::vector<float> lengths;  // one an anchor

  std::size_t AnchorCount() const { return VertexCount() / 3; }
};

}  // namespace Engine
