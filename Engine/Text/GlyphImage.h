#pragma once
#include <cstdint>
#include <vector>

#include "Text/Font.h"

namespace Engine {

// A glyph in one of its looks. Measures are in pixels.
struct GlyphKey {
  const Font* font = nullptr;
  std::uint32_t id = 0;
  float size = 0;
  float outline = 0;  // grown by this on every side
  int softness = 0;   // blurred over this many

  auto operator<=>(const GlyphKey&) const = default;
};

// Coverage, rows from the bottom; left and bottom lead from the glyph's place to the first pixel.
struct GlyphImage {
  int width = 0, height = 0, left = 0, bottom = 0;
  std::vector<std::uint8_t> pixels;
};

GlyphImage DrawGlyph(const GlyphKey& key);

}  // namespace Engine
