#pragma once
#include <string_view>
#include <vector>

#include "Text/RichText.h"
#include "Text/Shaper.h"
#include "Text/TextStyle.h"

namespace Engine {

// What can be said of a text before its box is known. Made once, laid out as often as the box changes.
struct ShapedText {
  RichText text;
  std::vector<ShapedParagraph> paragraphs;
};

struct TextLayout {
  struct Glyph {
    const Font* font = nullptr;
    std::uint32_t id = 0;
    Vec2 place;  // on the baseline, in the box's coordinates
    float size = 0;
    Color color;
  };
  struct LinkArea {
    Rect area;
    int link = 0;
  };

  std::vector<Glyph> glyphs;
  std::vector<LinkArea> linkAreas;
  Vec2 size;           // of the written part
  float fontSize = 0;  // chosen, where the text fits itself into its box
  int lineCount = 0;
};

ShapedText ShapeText(std::string_view text, const TextStyle& style);
TextLayout LayOut(const ShapedText& text, const TextStyle& style, const Rect& box);
// The size of the text in one piece, broken only where it has line ends.
Vec2 NaturalSize(const ShapedText& text, const TextStyle& style);
// The height that the text needs at this width.
float HeightAt(const ShapedText& text, const TextStyle& style, float width);

}  // namespace Engine
