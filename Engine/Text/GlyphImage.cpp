#include "Text/GlyphImage.h"

#include <ft2build.h>

#include <algorithm>
#include <memory>
#include FT_GLYPH_H
#include FT_STROKER_H

#include "Core/Failure.h"

namespace Engine {
namespace {

using Glyph = std::unique_ptr<FT_GlyphRec_, decltype(&FT_Done_Glyph)>;

void Check(FT_Error error, const char* doing, const GlyphKey& key) {
  if (error)
    throw Failure(std::string("Can't ") + doing + " glyph " + std::to_string(key.id) + " of " +
                  key.font->Name());
}

FT_Fixed Fixed26(float pixels) { return std::lround(pixels * 64); }

// Replaces the glyph by its own shape grown outwards.
void Grow(Glyph& glyph, const GlyphKey& key) {
  FT_Stroker stroker = nullptr;
  Check(FT_Stroker_New(glyph->library, &stroker), "outline", key);
  FT_Stroker_Set(stroker, Fixed26(key.outline), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  FT_Glyph grown = glyph.get();
  const FT_Error error = FT_Glyph_StrokeBorder(&grown, stroker, false, false);
  FT_Stroker_Done(stroker);
  Check(error, "outline", key);
  glyph.reset(grown);
}

Glyph LoadOutline(const GlyphKey& key) {
  FT_Face face = key.font->Outlines();
  Check(FT_Set_Char_Size(face, Fixed26(key.size), Fixed26(key.size), 72, 72), "size", key);
  Check(FT_Load_Glyph(face, key.id, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP), "load", key);
  FT_Glyph glyph = nullptr;
  Check(FT_Get_Glyph(face->glyph, &glyph), "copy", key);
  return {glyph, &FT_Done_Glyph};
}

GlyphImage ImageOf(const FT_BitmapGlyphRec_& glyph, int border) {
  const FT_Bitmap& bitmap = glyph.bitmap;
  if (bitmap.width == 0 || bitmap.rows == 0) return {};
  GlyphImage image{int(bitmap.width) + 2 * border,
                   int(bitmap.rows) + 2 * border,
                   glyph.left - border,
                   glyph.top - int(bitmap.rows) - border,
                   {}};
  image.pixels.resize(std::size_t(image.width) * image.height);
  for (int row = 0; row < int(bitmap.rows); ++row)
    std::copy_n(bitmap.buffer + row * bitmap.pitch, bitmap.width,
                image.pixels.data() + (image.height - 1 - border - row) * image.width + border);
  return image;
}

// The mean of the pixels up to `reach` away, along one line of them.
void BlurLine(std::uint8_t* first, int count, int stride, int reach, std::vector<std::uint8_t>& copy) {
  copy.resize(count);
  for (int i = 0; i < count; ++i) copy[i] = first[i * stride];
  int sum = 0;
  for (int i = 0; i < std::min(reach, count); ++i) sum += copy[i];
  for (int i = 0; i < count; ++i) {
    if (i + reach < count) sum += copy[i + reach];
    if (i - reach - 1 >= 0) sum -= copy[i - reach - 1];
    first[i * stride] = std::uint8_t(sum / (2 * reach + 1));
  }
}

void Blur(GlyphImage& image, int reach) {
  std::vector<std::uint8_t> copy;
  for (int y = 0; y < image.height; ++y)
    BlurLine(image.pixels.data() + y * image.width, image.width, 1, reach, copy);
  for (int x = 0; x < image.width; ++x)
    BlurLine(image.pixels.data() + x, image.height, image.width, reach, copy);
}

}  // namespace

GlyphImage DrawGlyph(const GlyphKey& key) {
  Glyph glyph = LoadOutline(key);
  if (key.outline > 0 && glyph->format == FT_GLYPH_FORMAT_OUTLINE) Grow(glyph, key);
  FT_Glyph drawn = glyph.get();
  Check(FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, false), "draw", key);
  const Glyph owner(drawn, &FT_Done_Glyph);
  // Two passes of half the reach look round where one would look square.
  const int reach = (key.softness + 1) / 2;
  GlyphImage image = ImageOf(*reinterpret_cast<FT_BitmapGlyph>(drawn), 2 * reach);
  for (int pass = 0; pass < 2 && reach > 0 && image.width > 0; ++pass) Blur(image, reach);
  return image;
}

}  // namespace Engine
