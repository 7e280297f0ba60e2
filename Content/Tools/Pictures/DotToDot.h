#pragma once

#include "Pictures/Contour.h"
#include "Pictures/PictureSource.h"

// A picture whose outline is joined from dot to dot; its .json may say how many: "dots": {"count": 14}.
// <folder>/picture.json, places from the picture's middle, y up:
//   {"size": [w, h], "dots": [[x, y]…], "connections": [[[x, y, wayX, wayY]…]…],
//    "background": {"name", "x", "y"}, "stroke": {…}}
// The first dot is the topmost one, the last connection leads back to it. A connection is a curve from dot to
// dot; the way is its right handle at a point, the left one is opposite. The background is the whole figure,
// white; the stroke its finished drawing. Two sprites are the card: <sprites>/<Name>.png and <Name>Color.png.
void PackDotToDot(const PictureSource& picture, const std::filesystem::path& folder,
                  const std::filesystem::path& sprites);

// Indexes of a contour's points that become dots, the first one first.
std::vector<std::size_t> ChooseDots(const std::vector<Place>& contour, std::size_t count);
