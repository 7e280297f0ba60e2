#pragma once

#include <filesystem>

#include "Pictures/PictureSource.h"
#include "Skeletons/Atlas.h"
#include "Skeletons/Preview.h"
#include "Skeletons/Rig.h"

// A picture as a character that is traced, coloured and then moves. Its parts on the atlas page, k being the
// step and l the place within it, both with two digits:
//   step_k_l    the line that guides the finger, as far as it is seen
//   mask_k_l    all of the line, for the child's paint
//   back_k_l    the white inside, coloured later
//   static_k_l  what appears by itself with the step: eyes, spots, details; l counts through all steps
// The first three share one size and place. Hidden marks keep their own names.
struct Character {
  Rig rig;
  Regions regions;

  RegionPictures Drawings() const;
};

// Puts drawn slots on bones and lets them move, as the picture's "character" says.
Character Assemble(const PictureSource& picture, std::vector<RigSlot> slots);
// `scratch` names an SVG file that is written on the way, and removed again.
Character MakeCharacter(const PictureSource& picture, const std::filesystem::path& scratch);

// Refuses moves that carry a part beyond a tablet's edges.
void KeepOnScreen(const Character& character);

// Writes <base>.json, .atlas and .png.
void WriteCharacter(Character character, const std::filesystem::path& base);
void PackCharacter(const PictureSource& picture, const std::filesystem::path& base);
