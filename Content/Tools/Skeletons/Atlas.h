#pragma once

#include <filesystem>
#include <map>
#include <string>

#include "Picture.h"
#include "Skeletons/Rig.h"

// A drawn part, without the empty space around it.
struct Region {
  std::string name;
  Picture picture;
  double centreX = 0, centreY = 0;  // in the part's picture, in rendered pixels
  int x = 0, y = 0;                 // place on the atlas page
};

// Parts by what they are drawn from: a part that is used twice is drawn once.
using Regions = std::map<std::string, Region>;
std::string RegionKey(const RigPart& part);

Regions DrawParts(const Rig& rig, const std::filesystem::path& scratch);

// Places the regions on one page and writes it with its text atlas.
void WriteAtlas(Regions& regions, const std::filesystem::path& base);
