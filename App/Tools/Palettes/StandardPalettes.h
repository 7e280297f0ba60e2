#pragma once
#include "App/Tools/Palettes/ToolPalettes.h"
#include "Core/Curve.h"

namespace App::Tools {

// The app's colours and shines, from Content/Settings/Palette.json, its patterns, and which tool has them.
struct StandardPalettes {
  static constexpr int RainbowId = 100, FirstPatternId = 200;

  std::vector<Swatch> colors, shines;
  ToolPalettes tools;

  StandardPalettes();
  static StandardPalettes& Current();
};

const Gradient& RainbowGradient();

}  // namespace App::Tools
