#pragma once

#include "Pictures/PictureSource.h"

// A picture whose outline is joined from dot to dot and then coloured. Its .json says how many dots:
// "dots": {"count": 14}.
// <folder>/ is a page to colour without scenery, see ColoringPage.h; its page.json has besides
//   "dots": [[x, y]…], "connections": [[[x, y, wayX, wayY]…]…]
// Places are from the picture's middle, y up. The first dot is the topmost one, the last connection leads
// back to it. A connection is a curve from dot to dot: at each point, the way leads to the handle of the
// curve ahead; the handle of the curve behind is opposite. <sprites>/<Name>.png is the card: the dots, and
// faintly what they become.
void PackDotToDot(const PictureSource& picture, const std::filesystem::path& folder,
                  const std::filesystem::path& sprites);
