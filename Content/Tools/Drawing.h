#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "Picture.h"
#include "Svg.h"

// A part of a picture without the empty space around it.
struct Drawn {
  std::string element;
  Picture picture;
  double centreX = 0, centreY = 0;  // in the whole picture, in drawn pixels
};

// Draws elements of a picture, each alone, named by their ids:
// 1. All at an eighth of their size, to learn where in the picture each lies.
// 2. Each at full size, only where it lies.
// 3. What stayed empty around it is cut off.
std::vector<Drawn> DrawElements(const SvgFile& svg, const std::vector<std::string>& elements, double scale);
