#pragma once

#include "Picture.h"
#include "Pictures/PictureSource.h"

// A page to colour: <folder>/page.json lists the regions and the "lines" with their places, each a PNG:
// {"size": [w, h], "parts": [{"name", "x", "y"}]}, centres from the page's middle, y up. The icon is the
// whole page at a third of its size.
void PackColoringPage(const PictureSource& picture, const std::filesystem::path& folder,
                      const std::filesystem::path& icon);

// Everything that stays over the child's paint, elsewhere see-through.
Picture DrawLines(const PictureSource& picture, const std::filesystem::path& scratch);

// Lines on white paper, at a third of their size.
Picture PageIcon(const Picture& lines);
