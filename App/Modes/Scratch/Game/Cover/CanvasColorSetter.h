#pragma once
#include <vector>

#include "Core/Maths.h"
#include "Graphics/Material.h"

namespace App::Scratch {

using namespace Engine;

struct ScratchLayerColorPreset {
  Color canvasColor, outlineColor;  // the cover, and where it is torn
};

struct CanvasColorsConfiguration {
  std::vector<ScratchLayerColorPreset> colorsPresets{
      {Color::Hex(0x8E6BD8), Color::Hex(0xBCA4F0)}, {Color::Hex(0xFF7A59), Color::Hex(0xFFE08A)},
      {Color::Hex(0x2BBFA4), Color::Hex(0xB5E596)}, {Color::Hex(0xEF5B8C), Color::Hex(0xF99BBB)},
      {Color::Hex(0x4DB6F0), Color::Hex(0x9CD9F9)}, {Color::Hex(0x2E3A6E), Color::Hex(0xFFC83D)}};
};

// Gives the cover a random colour: each comes once at most in a round, and never twice in a row.
class CanvasColorSetter {
 public:
  explicit CanvasColorSetter(const CanvasColorsConfiguration& configuration)
      : _configuration(configuration), _availableColorPresets(configuration.colorsPresets) {}

  void ApplyRandomColor(Material& cover);

 private:
  ScratchLayerColorPreset TakePreset();

  const CanvasColorsConfiguration& _configuration;
  std::vector<ScratchLayerColorPreset> _availableColorPresets;
};

}  // namespace App::Scratch
