#pragma once

#include "Pictures/PictureSource.h"

// A picture to colour by number, a square from the middle of the drawing. <folder>/picture.json:
//   {"size": [1080, 1080], "colors": ["#FF9320"…],
//    "states": [{"index": 0, "regions": [{"name", "x", "y", "color": 0, "labels": [[x, y, size]…]}],
//                "rest": {"name", "x", "y"}}],
//    "lines": {"name", "x", "y"}}
// States are the quarters: left above, right above, right below, left below. A quarter's rest is what is too
// small for a finger, in its colours; not all have one. Every region and the lines are a PNG; places count
// from the picture's middle, y up. Each piece of a region that has room for the number has a label where it
// is widest, with the size of its typeface. What a child couldn't hit or read on a phone is refused. Two
// sprites are the card: <sprites>/<Name>Line.png and <Name>Color.png.
void PackColorByNumber(const PictureSource& picture, const std::filesystem::path& folder,
                       const std::filesystem::path& sprites);
