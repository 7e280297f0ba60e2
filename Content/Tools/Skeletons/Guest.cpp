#include "Skeletons/Guest.h"

#include <algorithm>
#include <stdexcept>

namespace {

struct Placing {
  std::string prefix;
  double x, y, scale, sign;

  double X(const Rig& guest, double at) const { return x + (at - guest.originX) * scale * sign; }
  double Y(const Rig& guest, double at) const { return y + (at - guest.originY) * scale; }
};

Placing ReadPlacing(const SvgElement& place) {
  const std::string at = place.Attribute("data-at");
  const std::size_t comma = at.find(',');
  if (comma == std::string::npos)
    throw std::runtime_error("\"" + place.Attribute("id") + "\" needs data-at=\"x,y\", where its feet stand");
  return {.prefix = place.Attribute("id"),
          .x = std::stod(at),
          .y = std::stod(at.substr(comma + 1)),
          .scale = std::stod(place.Attribute("data-scale", "1")),
          .sign = place.attributes.contains("data-flip") ? -1.0 : 1.0};
}

void AddBones(Rig& scene, const Rig& guest, const Placing& placing, const std::string& parent) {
  const RigBone* host = scene.FindBone(parent);
  if (!host)
    throw std::runtime_error("\"" + placing.prefix + "\" hangs on the unknown bone \"" + parent + "\"");
  const double hostSign = host->sign;
  for (RigBone bone : guest.bones) {
    const bool root = bone.parent.empty();
    bone.parent = root ? parent : bone.parent == "root" ? placing.prefix : placing.prefix + "/" + bone.parent;
    bone.name = root ? placing.prefix : placing.prefix + "/" + bone.name;
    bone.turns = root ? placing.sign != hostSign : bone.turns;
    bone.sign *= placing.sign;
    bone.x = placing.X(guest, bone.x);
    bone.y = placing.Y(guest, bone.y);
    bone.tipX = placing.X(guest, bone.tipX);
    bone.tipY = placing.Y(guest, bone.tipY);
    scene.bones.push_back(bone);
  }
}

void AddSlots(Rig& scene, const Rig& guest, const Placing& placing) {
  for (RigSlot slot : guest.slots) {
    slot.name = placing.prefix + "/" + slot.name;
    slot.bone = slot.bone == "root" ? placing.prefix : placing.prefix + "/" + slot.bone;
    if (!slot.shown.empty()) slot.shown = placing.prefix + "/" + slot.shown;
    for (RigPart& part : slot.parts) {
      part.name = placing.prefix + "/" + part.name;
      part.x = placing.X(guest, part.x);
      part.y = placing.Y(guest, part.y);
      part.scale *= placing.scale;
      part.sign *= placing.sign;
    }
    scene.slots.push_back(slot);
  }
}

void AddAnimations(Rig& scene, const Rig& guest, const Placing& placing) {
  for (const auto& [name, animation] : guest.animations) {
    RigAnimation& copy = scene.animations[placing.prefix + "/" + name];
    copy.length = animation.length;
    for (const auto& [track, guestKeys] : animation.tracks) {
      Keys keys = guestKeys;
      for (Key& key : keys) {
        if (track.ends_with(".move"))
          for (double& value : key.values) value *= placing.scale;
        if (track.ends_with(".show") && key.name != "-") key.name = placing.prefix + "/" + key.name;
      }
      const bool root = track.starts_with("root.");
      copy.tracks[root               ? placing.prefix + track.substr(4)
                  : track == "sound" ? track
                                     : placing.prefix + "/" + track] = keys;
    }
  }
}

void Append(Keys& target, const Keys& keys, double at, double until) {
  for (Key key : keys) {
    key.time += at;
    if (until > 0 && key.time > until + 1e-6) return;
    if (!target.empty() && key.time <= target.back().time) key.time = target.back().time + 1e-3;
    target.push_back(key);
  }
}

}  // namespace

void AddGuest(Rig& scene, const Rig& guest, const SvgElement& place) {
  const Placing placing = ReadPlacing(place);
  AddBones(scene, guest, placing, place.Attribute("data-bone", "root"));
  AddSlots(scene, guest, placing);
  AddAnimations(scene, guest, placing);
  scene.files.insert(guest.files.begin(), guest.files.end());
}

void PlayWithin(RigAnimation& target, const Rig& rig, const std::string& name, double at, double until,
                const std::string& only) {
  const auto found = rig.animations.find(name);
  if (found == rig.animations.end()) {
    std::string known;
    for (const auto& [other, animation] : rig.animations) known += " " + other;
    throw std::runtime_error("it plays \"" + name + "\", which is unknown. There are:" + known);
  }
  const RigAnimation& animation = found->second;
  if (animation.length <= 0) until = 0;
  do {
    for (const auto& [track, keys] : animation.tracks)
      if (track.starts_with(only)) Append(target.tracks[track], keys, at, until);
    at += animation.length;
  } while (at < until - 1e-6);
}
