#pragma once

#include <filesystem>
#include <map>
#include <nlohmann/json_fwd.hpp>
#include <set>
#include <string>
#include <vector>

#include "Skeletons/Keys.h"
#include "Svg.h"

// A character as its maker describes it. Places are pixels of its picture, y down.
struct RigBone {
  std::string name;
  std::string parent;
  double x = 0, y = 0;
  double sign = 1;     // -1 inside a mirrored character
  bool turns = false;  // mirrors what hangs on it
  // Follow-through: how the bone's tip trails behind a moving parent. No tip, no trailing.
  bool trails = false;
  double tipX = 0, tipY = 0, stiffness = 0, damping = 0;
};

struct RigPart {
  std::string name;     // as the game knows it
  std::string element;  // id in its picture
  std::filesystem::path picture;
  double scale = 1;
  double x = 0, y = 0;  // where the left top corner of its picture lies
  double sign = 1;      // -1 when the picture shows mirrored
  bool path = false;
};

struct RigSlot {
  std::string name;
  std::string bone;
  std::string shown;  // name of the part shown at first, or none
  std::vector<RigPart> parts;
};

struct RigAnimation {
  std::map<std::string, Keys> tracks;  // "bone.rotate", "slot.show", "sound"
  double length = 0;
};

struct Rig {
  double originX = 0, originY = 0, width = 0, height = 0;
  std::vector<RigBone> bones;
  std::vector<RigSlot> slots;
  std::map<std::string, RigAnimation> animations;
  std::set<std::filesystem::path> files;

  const RigBone* FindBone(const std::string& name) const;
  const RigSlot* FindSlot(const std::string& name) const;
};

// Bones, and an animation's tracks, as a .rig.json has them.
void ReadBones(const nlohmann::ordered_json& json, Rig& rig);
void ReadAnimation(const nlohmann::ordered_json& json, Rig& rig, const std::string& name);

// Reads <folder>/<Name>/<Name>.svg and .rig.json, with the characters that play in it.
Rig ReadRig(const std::filesystem::path& folder, const std::string& name);
