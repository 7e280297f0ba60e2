#include "Core/Failure.h"
#include "Core/Log.h"
#include "Skeleton/AnimationReader.h"
#include "Skeleton/AttachmentReader.h"
#include "Skeleton/JsonFields.h"
#include "Skeleton/SkeletonData.h"

namespace Engine {
namespace {

using namespace SkeletonJson;

Inherit InheritOf(const JsonValue& bone) {
  const auto name = Text(bone, "inherit", Text(bone, "transform", "normal"));
  if (name == "normal") return Inherit::Normal;
  if (name == "onlyTranslation") return Inherit::OnlyTranslation;
  if (name == "noRotationOrReflection") return Inherit::NoRotationOrReflection;
  if (name == "noScale") return Inherit::NoScale;
  if (name == "noScaleOrReflection") return Inherit::NoScaleOrReflection;
  throw Failure("a bone can't inherit \"" + name + "\"");
}

int ParentOf(const JsonValue& json, const NamedList<BoneData>& earlier) {
  const auto parent = Text(json, "parent");
  if (parent.empty() && earlier.Count() == 0) return -1;
  const int index = earlier.IndexOf(parent);
  if (index < 0)
    throw Failure("bone \"" + Text(json, "name") + "\" has no earlier parent \"" + parent + "\"");
  return index;
}

BoneData ReadBone(const JsonValue& json, const NamedList<BoneData>& earlier) {
  constexpr float Scale = SkeletonData::Scale;
  BoneData bone{RequiredText(json, "name"), ParentOf(json, earlier), Number(json, "length") * Scale};
  bone.setup = {.x = Number(json, "x") * Scale,
                .y = Number(json, "y") * Scale,
                .rotation = Number(json, "rotation"),
                .scaleX = Number(json, "scaleX", 1),
                .scaleY = Number(json, "scaleY", 1),
                .shearX = Number(json, "shearX"),
                .shearY = Number(json, "shearY")};
  bone.inherit = InheritOf(json);
  return bone;
}

SlotData ReadSlot(const JsonValue& json, const NamedList<BoneData>& bones) {
  SlotData slot{RequiredText(json, "name"), bones.IndexOf(RequiredText(json, "bone")), ColorOf(json, "color"),
                Text(json, "attachment")};
  if (slot.bone < 0) throw Failure("slot \"" + slot.name + "\" hangs on a missing bone");
  if (Text(json, "blend", "normal") != "normal")
    Log::Warning("skeleton: slot \"" + slot.name + "\" is drawn with the normal blend, not \"" +
                 Text(json, "blend") + "\"");
  return slot;
}

void ReadParts(const JsonValue& json, SkeletonData& data) {
  for (const auto& bone : List(json, "bones")) data.bones.Add(ReadBone(bone, data.bones));
  if (data.bones.Count() == 0) throw Failure("no bones in it");
  for (const auto& slot : List(json, "slots")) data.slots.Add(ReadSlot(slot, data.bones));

  AttachmentReader attachments(data);
  for (const auto& skin : List(json, "skins")) attachments.ReadSkin(skin);
  attachments.LinkMeshes();

  AnimationReader animations(data, Members(json, "events"));
  for (const auto& [name, animation] : Members(json, "animations"))
    data.animations.Add(animations.Read(name, animation));
}

}  // namespace

std::shared_ptr<const SkeletonData> SkeletonData::Read(std::string_view json,
                                                       std::shared_ptr<const Atlas> atlas, std::string name) {
  auto data = std::make_shared<SkeletonData>();
  data->name = std::move(name);
  data->atlas = std::move(atlas);
  try {
    ReadParts(JsonValue::Parse(json), *data);
  } catch (const Failure& why) {
    throw Failure(data->name + " is no good skeleton: " + why.what());
  }
  return data;
}

}  // namespace Engine
