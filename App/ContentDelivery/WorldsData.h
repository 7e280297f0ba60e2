#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace App::ContentDelivery {

// The catalogue of worlds, each with its pictures. Two worlds, or two pictures, are equal when their names
// and versions are; the hash of a world also tells whether its pictures changed.
struct Character {
  std::string name;
  int version = 0;

  std::int32_t GetHashCode() const;
  bool operator==(const Character&) const = default;
  void Describe(auto& member) { member("name", name), member("version", version); }
};

struct World {
  bool useCustomBackground = false;
  bool drawingStateOnly = false;  // its pictures aren't coloured
  bool isCameraMoving = true;
  bool isEducational = false;
  float brushSize = 600;
  int version = 0;
  std::string name;
  std::string bgColor;
  // Of its gallery, as RRGGBB.
  std::string frameColor = "FFFFFF";
  std::string shadowColor = "FFFFFF";
  std::string titleColor = "FFFFFF";
  std::vector<Character> characters;

  std::int32_t GetHashCode() const;  // whatever the order of its characters
  bool operator==(const World& other) const { return name == other.name && version == other.version; }
  void Describe(auto& member) {
    member("UseCustomBackground", useCustomBackground), member("DrawingStateOnly", drawingStateOnly);
    member("IsCameraMoving", isCameraMoving), member("IsEducational", isEducational);
    member("BrushSize", brushSize), member("version", version), member("name", name);
    member("bgColor", bgColor), member("frameColor", frameColor), member("shadowColor", shadowColor);
    member("titleColor", titleColor), member("levels", characters);
  }
};

struct WorldsData {
  std::vector<World> worlds;

  void Describe(auto& member) { member("worlds", worlds); }
};

// Makes a catalogue safe to use, as it may come from anywhere. Worlds and characters whose names can't be
// those of files and folders are left out; impossible colours and brush sizes become the usual ones. Fails
// for a catalogue without any character, or with too many worlds or characters.
WorldsData Checked(WorldsData data);

}  // namespace App::ContentDelivery
