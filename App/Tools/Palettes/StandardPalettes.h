#pragma once
#include "App/Tools/Palettes/ColorSettingsProvider.h"
#include "Core/Curve.h"

namespace App::Tools {

// The app's own colours, patterns and shines, of Settings/Palette.json, and who offers them.
struct StandardPalettes {
  static constexpr int RainbowId = 100, FirstPatternId = 200;

  std::vector<ToolPalette> colors;
  std::vector<PatternPalette> patterns;
  std::vector<ShinePalette> shines;
  CustomToolPalette rainbow;
  ToolColorData toolColors;

  StandardPalettes();
  static StandardPalettes& Current();

  // All packs with the same colours.
  ColorSettingsProvider MakeColorSettings() const;
};

const Gradient& RainbowGradient();

}  // namespace App::Tools
