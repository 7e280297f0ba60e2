#pragma once
#include <map>
#include <string>

#include "Storage/Json.h"

namespace App::StarsDrawing {

using namespace Engine;

// A finished picture: the colour of every star.
struct CardSaveData {
  std::map<std::string, Color> boneKeyToColor;

  static std::string KeyOf(std::size_t step, std::size_t star) {
    return "star-" + std::to_string(step) + "-" + std::to_string(star);
  }
  void Describe(auto& member) { member("BoneKeyToColor", boneKeyToColor); }
};

}  // namespace App::StarsDrawing
