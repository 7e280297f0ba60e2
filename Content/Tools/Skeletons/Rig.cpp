#include "Skeletons/Rig.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <sstream>
#include <stdexcept>

#include "Skeletons/Guest.h"

using Json = nlohmann::ordered_json;

namespace {

constexpr double DefaultStiffness = 140;
constexpr double DefaultDamping = 9;

void RequireBone(const Rig& rig, const std::string& bone, const std::string& user) {
  if (rig.FindBone(bone)) return;
  std::string known;
  for (const RigBone& each : rig.bones) known += " " + each.name;
  throw std::runtime_error(user + " hangs on the bone \"" + bone +
                           "\", which the rig lacks. It has:" + known);
}

RigSlot& SlotFor(const SvgElement& element, const std::string& id, Rig& rig) {
  const std::string name = element.Attribute("data-slot", id);
  for (RigSlot& slot : rig.slots)
    if (slot.name == name) return slot;
  const std::string own = rig.FindBone(id) ? id : rig.FindBone(name) ? name : "root";
  RigSlot slot{.name = name, .bone = element.Attribute("data-bone", own)};
  RequireBone(rig, slot.bone, "The part \"" + id + "\"");
  return rig.slots.emplace_back(std::move(slot));
}

void AddPart(const SvgFile& svg, const SvgElement& element, Rig& rig) {
  const std::string id = element.Attribute("id");
  RigSlot& slot = SlotFor(element, id, rig);
  RigPart part{
      .name = id, .element = id, .picture = svg.path, .path = element.attributes.contains("data-path")};
  if (slot.shown.empty() && element.Attribute("display") != "none") slot.shown = id;
  slot.parts.push_back(part);
}

void ReadParts(const std::filesystem::path& folder, const SvgFile& svg, Rig& rig) {
  for (const SvgElement& element : svg.elements) {
    if (element.tag == "defs" || element.tag == "style" || element.tag == "title") continue;
    if (element.Attribute("id").empty())
      throw std::runtime_error("a <" + element.tag +
                               "> right below <svg> has no id: name it, or move it into a part");
    if (element.attributes.contains("data-rig")) {
      AddGuest(rig, ReadRig(folder, element.Attribute("data-rig")), element);
    } else {
      AddPart(svg, element, rig);
    }
  }
}

void CheckTrack(const Rig& rig, const std::string& track) {
  if (track == "sound") return;
  const std::size_t dot = track.rfind('.');
  const std::string target = track.substr(0, dot);
  const std::string property = dot == std::string::npos ? "" : track.substr(dot + 1);
  static const std::set<std::string> boneProperties = {"rotate", "move", "scale", "shear"};
  if (boneProperties.contains(property)) return RequireBone(rig, target, "The track \"" + track + "\"");
  if (property != "show" && property != "colour" && property != "fade" && property != "order")
    throw std::runtime_error("the track \"" + track +
                             "\" must end in .rotate, .move, .scale, .shear, .show, "
                             ".colour, .fade or .order");
  if (!rig.FindSlot(target))
    throw std::runtime_error("the track \"" + track + "\" names no part of the picture");
}

int ValueCount(const std::string& track) {
  if (track == "sound" || track.ends_with(".show")) return 0;
  if (track.ends_with(".rotate") || track.ends_with(".order")) return 1;
  return track.ends_with(".colour") ? 4 : 2;
}

Keys Fading(Keys keys) {
  for (Key& key : keys) key.values = {1, 1, 1, key.values.at(0)};
  return keys;
}

void CheckShown(const Rig& rig, const std::string& track, const Keys& keys) {
  if (!track.ends_with(".show")) return;
  const RigSlot& slot = *rig.FindSlot(track.substr(0, track.size() - 5));
  for (const Key& key : keys) {
    const bool known = std::any_of(slot.parts.begin(), slot.parts.end(),
                                   [&](const RigPart& part) { return part.name == key.name; });
    if (!known && key.name != "-")
      throw std::runtime_error("\"" + track + "\" shows \"" + key.name +
                               "\", which is no part with data-slot=\"" + slot.name +
                               "\"; \"-\" shows nothing");
  }
}

}  // namespace

const RigBone* Rig::FindBone(const std::string& name) const {
  const auto found =
      std::find_if(bones.begin(), bones.end(), [&](const RigBone& b) { return b.name == name; });
  return found == bones.end() ? nullptr : &*found;
}

const RigSlot* Rig::FindSlot(const std::string& name) const {
  const auto found =
      std::find_if(slots.begin(), slots.end(), [&](const RigSlot& s) { return s.name == name; });
  return found == slots.end() ? nullptr : &*found;
}

void ReadBones(const Json& json, Rig& rig) {
  rig.bones.push_back({.name = "root", .x = rig.originX, .y = rig.originY});
  for (const auto& [name, bone] : json.items()) {
    RigBone read{.name = name, .parent = bone.value("parent", "root")};
    read.x = bone.at("at").at(0);
    read.y = bone.at("at").at(1);
    if (bone.contains("tip")) {
      read.trails = true;
      read.tipX = bone["tip"].at(0);
      read.tipY = bone["tip"].at(1);
      read.stiffness = bone.value("stiffness", DefaultStiffness);
      read.damping = bone.value("damping", DefaultDamping);
    }
    rig.bones.push_back(read);
  }
  for (const RigBone& bone : rig.bones)
    if (!bone.parent.empty()) RequireBone(rig, bone.parent, "The bone \"" + bone.name + "\"");
}

void ReadAnimation(const Json& json, Rig& rig, const std::string& name) {
  RigAnimation animation;
  if (json.contains("play"))
    for (const Json& part : json["play"])
      PlayWithin(animation, rig, part.at("animation"), part.value("at", 0.0), part.value("until", 0.0),
                 part.value("only", ""));
  for (const auto& [track, text] : json.items()) {
    if (track == "play" || track == "length") continue;
    CheckTrack(rig, track);
    if (track.ends_with(".fade")) {
      animation.tracks[track.substr(0, track.size() - 4) + "colour"] = Fading(ParseKeys(text, 1));
      continue;
    }
    animation.tracks[track] = ParseKeys(text, ValueCount(track));
    CheckShown(rig, track, animation.tracks[track]);
  }
  for (const auto& [track, keys] : animation.tracks)
    animation.length = std::max(animation.length, keys.back().time);
  animation.length = json.value("length", animation.length);
  rig.animations[name] = animation;
}

Rig ReadRig(const std::filesystem::path& folder, const std::string& name) {
  const std::filesystem::path base = folder / name / name;
  const std::filesystem::path file = base.string() + ".rig.json";
  const std::filesystem::path picture = base.string() + ".svg";
  std::string where = file.string();
  try {
    const SvgFile svg = ReadSvg(picture);
    const Json json = Json::parse(ReadText(file));
    Rig rig{.originX = json.at("origin").at(0), .originY = json.at("origin").at(1)};
    rig.width = svg.Width();
    rig.height = svg.Height();
    rig.files = {file, picture};
    ReadBones(json.value("bones", Json::object()), rig);
    ReadParts(folder, svg, rig);
    for (const auto& [animation, tracks] : json.at("animations").items()) {
      where = file.string() + ", animation \"" + animation + "\"";
      ReadAnimation(tracks, rig, animation);
    }
    return rig;
  } catch (const std::exception& error) {
    throw std::runtime_error(where + ": " + error.what());
  }
}
