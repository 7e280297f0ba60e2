#pragma once
#include <vector>

#include "Text/TextLayout.h"

namespace Engine {

// A piece of an atlas page in the text's own units, to be drawn in the order of the list.
struct TextQuad {
  int page = 0;
  Rect place;
  Rect part;  // of the page, 0 to 1, from the bottom
  Color color;
};

// pixelsPerUnit says how large the text is on the screen, so that its glyphs are drawn sharp.
std::vector<TextQuad> MakeTextQuads(const TextLayout& layout, const TextStyle& style, float pixelsPerUnit);

}  // namespace Engine
