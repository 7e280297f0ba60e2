#include "App/Tools/Palettes/StandardPalettes.h"

#include <algorithm>
#include <cmath>

#include "Core/ColorText.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "UI/Image.h"

namespace App::Tools {
namespace {

constexpr const char* Patterns[] = {"Hearts", "Stars",  "Dots",   "Stripes", "Flowers", "Confetti",
                                    "Paws",   "Waves",  "Clouds", "Berries", "Zigzag",  "Bubbles",
                                    "Leaves", "Scales", "Drops",  "Checks"};
constexpr int LightGreyId = 28;  // makes way for the rainbow, so that all rows are full
constexpr int WhiteId = 27;
constexpr int GlareOfColors = 70, GlareOfShines = 45;

struct PaletteFile {
  struct Entry {
    int id = 0;
    std::string color;
    std::vector<std::string> colors;
    void Describe(auto& member) { member("id", id), member("color", color), member("colors", colors); }
  };
  std::vector<Entry> colors, shines;
  void Describe(auto& member) { member("colors", colors), member("shines", shines); }
};

Color Darker(Color color, float share) { return Lerp(color, Color::Hex(0x2C1E40), share); }

ToolPalette ColorEntry(const PaletteFile::Entry& entry) {
  const Color color = ReadColor(entry.color);
  return {{entry.id}, color, color, Darker(color, 0.12f), Darker(color, 0.3f), GlareOfColors};
}

ShinePalette ShineEntry(const PaletteFile::Entry& entry) {
  ShinePalette shine{{entry.id}, {}, {}, GlareOfShines};
  std::ranges::transform(entry.colors, std::back_inserter(shine.ShineTextureColors), ReadColor);
  shine.StrokeColor = shine.ShineTextureColors.at(0);
  return shine;
}

std::vector<PatternPalette> MakePatterns() {
  std::vector<PatternPalette> patterns;
  for (const std::string name : Patterns)
    patterns.push_back({{StandardPalettes::FirstPatternId + int(patterns.size())},
                        Color::Hex(0xF3E6CF),
                        UI::SpriteNamed("Tools/Tile" + name)});
  return patterns;
}

// Runs once over the width of a swatch.
Shared<Sprite> MakeRainbowSprite() {
  constexpr int Width = 256, Height = 8;
  Image image(Width, Height);
  for (int x = 0; x < Width; ++x) {
    const Color color = RainbowGradient().At((float(x) + 0.5f) / Width);
    const float parts[] = {color.r, color.g, color.b, color.a};
    for (int y = 0; y < Height; ++y)
      for (int part = 0; part < 4; ++part)
        image.Row(y)[x * 4 + part] = std::uint8_t(std::lround(parts[part] * 255));
  }
  return MakeShared<Sprite>(MakeShared<Texture>(image), SpriteOptions{.name = "Rainbow"});
}

template <class Item>
void AddIds(const std::vector<Item>& items, std::vector<int>& ids) {
  std::ranges::transform(items, std::back_inserter(ids), &BasePalette::ID);
}

}  // namespace

const Gradient& RainbowGradient() {
  static const Gradient gradient{{{0, Color::Hex(0xFF7A59)},
                                  {0.1429f, Color::Hex(0xFFC83D)},
                                  {0.2857f, Color::Hex(0x7CCB4F)},
                                  {0.4286f, Color::Hex(0x2BBFA4)},
                                  {0.5714f, Color::Hex(0x4DB6F0)},
                                  {0.7143f, Color::Hex(0x8E6BD8)},
                                  {0.8571f, Color::Hex(0xEF5B8C)},
                                  {1, Color::Hex(0xFF7A59)}},
                                 {{0, 1}}};
  return gradient;
}

StandardPalettes& StandardPalettes::Current() { return OfRun<StandardPalettes>(); }

StandardPalettes::StandardPalettes() {
  const auto file = FromJson<PaletteFile>(Files::ReadText(Content::Root() / "Settings" / "Palette.json"));
  std::ranges::transform(file.colors, std::back_inserter(colors), ColorEntry);
  std::ranges::transform(file.shines, std::back_inserter(shines), ShineEntry);
  patterns = MakePatterns();
  rainbow = {
      {RainbowId}, UI::SpriteNamed("Tools/SwatchRingRainbow"), MakeRainbowSprite(), White, GlareOfColors};

  ToolPaletteData plain{.ToolItems = colors}, withRainbow{.ToolItems = colors, .CustomToolItems = {rainbow}};
  ToolPaletteData patterned{.PatternToolItems = patterns}, shining{.ShineToolItems = shines};
  AddIds(colors, plain.IndexesSequence);
  withRainbow.IndexesSequence = {RainbowId};
  std::ranges::remove_copy(plain.IndexesSequence, std::back_inserter(withRainbow.IndexesSequence),
                           LightGreyId);
  ToolPaletteData visible = withRainbow;  // on the white that is traced
  std::ranges::replace(visible.IndexesSequence, WhiteId, LightGreyId);
  AddIds(patterns, patterned.IndexesSequence);
  AddIds(shines, shining.IndexesSequence);
  const ToolPaletteData rubber{.ToolItems = {{{0}, White, White, White, White, 0}}, .IndexesSequence = {0}};

  toolColors.palettesByTypes = {
      {ToolType::DrawMarker, 14, visible, 7},
      {ToolType::Brush, 1, withRainbow, 7},
      {ToolType::Pencil, 14, withRainbow, 7},
      {ToolType::Marker, 20, withRainbow, 7},
      {ToolType::Fill, 5, plain},
      {ToolType::Pattern, FirstPatternId, patterned},
      {ToolType::DrawPattern, FirstPatternId, patterned},
      {ToolType::Shine, 2, shining},
      {ToolType::DrawShine, 2, shining},
      {ToolType::Eraser, 0, rubber},
  };
}

ColorSettingsProvider StandardPalettes::MakeColorSettings() const {
  ColorSettingsProvider settings;
  for (const PackType pack : {PackType::Standard, PackType::Numbers, PackType::Letters})
    settings.packsSettings.push_back({.Type = pack, .ColorData = &toolColors});
  return settings;
}

}  // namespace App::Tools
