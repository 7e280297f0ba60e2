#pragma once

#include "Picture.h"
#include "Pictures/PictureSource.h"

// A page to colour: <folder>/page.json lists the regions and the "lines" with their places, each a PNG:
// {"size": [w, h], "parts": [{"name", "x", "y"}]}, centres from the page's middle, y up.
void PackColoringPage(const PictureSource& picture, const std::filesystem::path& folder);

// Everything that stays over the child's paint, elsewhere see-through. Coloured marks, such as cheeks, are
// usually left to the child.
enum class Marks { InkOnly, Coloured };
Picture DrawLines(const PictureSource& picture, Marks marks = Marks::InkOnly);
