#include "Skeleton/AttachmentReader.h"

#include "Core/Failure.h"
#include "Core/Log.h"
#include "Skeleton/JsonFields.h"

namespace Engine {
namespace {

using namespace SkeletonJson;

constexpr std::size_t MostLinkedVertices = 1'000'000;

// Where the picture lies on its rectangle: what was cut off around it stays empty.
void PlaceCorners(RegionAttachment& attachment, const Atlas& atlas) {
  const auto& region = *attachment.region;
  const Vec2 pixel{attachment.size.x / float(region.originalWidth),
                   attachment.size.y / float(region.originalHeight)};
  const Vec2 low = Vec2{float(region.offsetX), float(region.offsetY)} * pixel - attachment.size / 2;
  const Vec2 high = low + Vec2{float(region.width), float(region.height)} * pixel;
  const auto place = Affine::Of(attachment.position, attachment.rotation, attachment.scale);
  attachment.corners = {place.Point(low), place.Point({high.x, low.y}), place.Point(high),
                        place.Point({low.x, high.y})};
  const Vec2 unit[] = {{0, 0}, {1, 0}, {1, 1}, {0, 1}};
  for (std::size_t i = 0; i < 4; ++i) attachment.texturePoints[i] = atlas.TexturePoint(region, unit[i]);
}

}  // namespace

void AttachmentReader::ReadSkin(const JsonValue& json) {
  const auto name = RequiredText(json, "name");
  Skin skin{name, {}};
  for (const auto& [slotName, attachments] : Members(json, "attachments")) {
    const int slot = data_.slots.IndexOf(slotName);
    if (slot < 0)
      throw Failure("skin \"" + name + "\" has attachments for a missing slot \"" + slotName + "\"");
    for (const auto& [key, attachment] : Members(attachments))
      if (auto read = Read(attachment, key, slot)) skin.attachments[slot][key] = std::move(read);
  }
  data_.skins.Add(std::move(skin));
}

std::unique_ptr<Attachment> AttachmentReader::Read(const JsonValue& json, const std::string& key, int slot) {
  const auto type = Text(json, "type", "region");
  const auto name = Text(json, "name", key);
  const auto picture = Text(json, "path", name);
  std::unique_ptr<Attachment> attachment;
  if (type == "region") attachment = ReadRegion(json, picture);
  if (type == "mesh") attachment = ReadMesh(json, picture, slot);
  if (type == "linkedmesh") attachment = ReadLinkedMesh(json, picture, slot);
  if (type == "path") attachment = ReadPath(json, slot);
  if (!attachment) {
    Log::Warning(data_.name + ": attachment \"" + key + "\" of the unknown kind \"" + type +
                 "\" is left out");
    return nullptr;
  }
  attachment->name = name;
  attachment->color = ColorOf(json, "color");
  return attachment;
}

std::unique_ptr<Attachment> AttachmentReader::ReadRegion(const JsonValue& json,
                                                         const std::string& picture) const {
  auto region = std::make_unique<RegionAttachment>();
  region->region = &Region(picture);
  region->position = Vec2{Number(json, "x"), Number(json, "y")} * SkeletonData::Scale;
  region->rotation = Number(json, "rotation");
  region->scale = {Number(json, "scaleX", 1), Number(json, "scaleY", 1)};
  region->size = Vec2{Number(json, "width", float(region->region->originalWidth)),
                      Number(json, "height", float(region->region->originalHeight))} *
                 SkeletonData::Scale;
  PlaceCorners(*region, *data_.atlas);
  return region;
}

std::unique_ptr<Attachment> AttachmentReader::ReadMesh(const JsonValue& json, const std::string& picture,
                                                       int slot) const {
  auto mesh = std::make_unique<MeshAttachment>();
  mesh->region = &Region(picture);
  const auto points = Numbers(json, "uvs");
  for (std::size_t i = 0; i + 1 < points.size(); i += 2)
    mesh->picturePoints.push_back({points[i], 1 - points[i + 1]});
  ReadVertices(json, mesh->picturePoints.size(), slot, *mesh);
  for (const float corner : Numbers(json, "triangles")) {
    if (corner < 0 || std::size_t(corner) >= mesh->VertexCount())
      throw Failure("a triangle of mesh \"" + picture + "\" has a missing vertex");
    mesh->triangles.push_back(std::uint32_t(corner));
  }
  mesh->triangles.resize(mesh->triangles.size() / 3 * 3);
  PlaceOnPage(*mesh);
  return mesh;
}

std::unique_ptr<Attachment> AttachmentReader::ReadLinkedMesh(const JsonValue& json,
                                                             const std::string& picture, int slot) {
  auto mesh = std::make_unique<MeshAttachment>();
  mesh->region = &Region(picture);
  links_.push_back({mesh.get(), slot, Text(json, "skin", "default"), RequiredText(json, "parent"),
                    Flag(json, "timelines", true)});
  return mesh;
}

void AttachmentReader::LinkMeshes() {
  std::size_t copied = 0;
  for (const auto& link : links_) {
    const auto* skin = data_.skins.Find(link.skin);
    const auto* source =
        skin ? dynamic_cast<const MeshAttachment*>(skin->Find(link.slot, link.source)) : nullptr;
    if (!source || source->VertexCount() == 0)
      throw Failure("mesh \"" + link.mesh->name + "\" is linked to a missing one \"" + link.source + "\"");
    copied += source->influences.size();
    if (copied > MostLinkedVertices) throw Failure("too many linked meshes");
    link.mesh->influences = source->influences;
    link.mesh->influenceEnds = source->influenceEnds;
    link.mesh->picturePoints = source->picturePoints;
    link.mesh->triangles = source->triangles;
    if (link.sharesDeformations) link.mesh->deformsWith = source->deformsWith ? source->deformsWith : source;
    PlaceOnPage(*link.mesh);
  }
}

std::unique_ptr<Attachment> AttachmentReader::ReadPath(const JsonValue& json, int slot) const {
  auto path = std::make_unique<PathAttachment>();
  path->closed = Flag(json, "closed");
  const int count = Whole(json, "vertexCount");
  if (count < 0 || count % 3 != 0) throw Failure("a path needs three vertices an anchor");
  ReadVertices(json, std::size_t(count), slot, *path);
  for (const float length : Numbers(json, "lengths")) path->lengths.push_back(length * SkeletonData::Scale);
  path->lengths.resize(path->AnchorCount());
  return path;
}

// Plain vertices are two numbers each and follow the slot's bone; weighted ones tell their bones.
void AttachmentReader::ReadVertices(const JsonValue& json, std::size_t count, int slot,
                                    VertexAttachment& target) const {
  const auto numbers = Numbers(json, "vertices");
  if (numbers.size() < count * 2) throw Failure("an attachment has too few vertices");
  if (numbers.size() != count * 2) return AddWeighted(numbers, count, target);
  const int bone = data_.slots[slot].bone;
  for (std::size_t i = 0; i < count; ++i) {
    target.influences.push_back({bone, Vec2{numbers[i * 2], numbers[i * 2 + 1]} * SkeletonData::Scale});
    target.influenceEnds.push_back(std::uint32_t(i + 1));
  }
}

void AttachmentReader::AddWeighted(const std::vector<float>& numbers, std::size_t count,
                                   VertexAttachment& target) const {
  auto next = numbers.begin();
  const auto take = [&] {
    if (next == numbers.end()) throw Failure("the weights of an attachment are cut off");
    return *next++;
  };
  for (std::size_t vertex = 0; vertex < count; ++vertex) {
    for (float left = take(); left >= 1; --left) {
      const float bone = take(), x = take(), y = take(), weight = take();
      if (bone < 0 || int(bone) >= data_.bones.Count()) throw Failure("a vertex hangs on a missing bone");
      target.influences.push_back({int(bone), Vec2{x, y} * SkeletonData::Scale, weight});
    }
    target.influenceEnds.push_back(std::uint32_t(target.influences.size()));
  }
}

void AttachmentReader::PlaceOnPage(MeshAttachment& mesh) const {
  const auto& region = *mesh.region;
  mesh.texturePoints.clear();
  for (const Vec2 point : mesh.picturePoints) {
    const float x = point.x * float(region.originalWidth) - float(region.offsetX);
    const float y = point.y * float(region.originalHeight) - float(region.offsetY);
    mesh.texturePoints.push_back(
        data_.atlas->TexturePoint(region, {x / float(region.width), y / float(region.height)}));
  }
}

const AtlasRegion& AttachmentReader::Region(const std::string& picture) const {
  if (const auto* region = data_.atlas->Regions().Find(picture)) return *region;
  throw Failure("the atlas has no picture \"" + picture + "\"");
}

}  // namespace Engine
