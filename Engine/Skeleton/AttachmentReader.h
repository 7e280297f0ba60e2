#pragma once
#include <memory>
#include <string>
#include <vector>

#include "Skeleton/SkeletonData.h"
#include "Storage/JsonValue.h"

namespace Engine {

// Reads the skins' attachments: pictures, meshes, linked meshes and paths. Others are logged and left out.
class AttachmentReader {
 public:
  explicit AttachmentReader(SkeletonData& data) : data_(data) {}

  void ReadSkin(const JsonValue& skin);
  // Once all skins are read: a linked mesh takes its shape from another one.
  void LinkMeshes();

 private:
  struct Link {
    MeshAttachment* mesh;
    int slot;
    std::string skin, source;
    bool sharesDeformations;
  };

  std::unique_ptr<Attachment> Read(const JsonValue& json, const std::string& key, int slot);
  std::unique_ptr<Attachment> ReadRegion(const JsonValue& json, const std::string& picture) const;
  std::unique_ptr<Attachment> ReadMesh(const JsonValue& json, const std::string& picture, int slot) const;
  std::unique_ptr<Attachment> ReadLinkedMesh(const JsonValue& json, const std::string& picture, int slot);
  std::unique_ptr<Attachment> ReadPath(const JsonValue& json, int slot) const;
  void ReadVertices(const JsonValue& json, std::size_t count, int slot, VertexAttachment& target) const;
  void AddWeighted(const std::vector<float>& numbers, std::size_t count, VertexAttachment& target) const;
  void PlaceOnPage(MeshAttachment& mesh) const;
  const AtlasRegion& Region(const std::string& picture) const;

  SkeletonData& data_;
  std::vector<Link> links_;
};

}  // namespace Engine
