#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "Pictures/PictureSource.h"
#include "Skeletons/Rig.h"

// Which parts the child draws, and when. "03_01" is the second part of the third step.
class CharacterSteps {
 public:
  explicit CharacterSteps(const PictureSource& picture);

  bool IsEmpty() const { return steps_.empty(); }  // a figure that only joins in
  const std::string& NumberOf(const std::string& part) const;

 private:
  struct Step {
    std::string part, number;
  };
  void Add(const PictureSource& picture, const std::string& part, const std::string& number);
  const Step* Find(const std::string& part) const;

  std::vector<Step> steps_;
};

// Draws the parts of a character into an SVG file, one below the other, and returns the rig's slots for them.
std::vector<RigSlot> DrawCharacterParts(const PictureSource& picture, const std::filesystem::path& file);
