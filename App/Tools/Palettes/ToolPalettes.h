#pragma once
#include <vector>

#include "App/Tools/ToolDataset.h"

namespace App::Tools {

// What a child can choose from, as designers set it. Ids are unique within one ToolPaletteData.

struct BasePalette {
  int ID = 0;
};
struct ToolPalette : BasePalette {  // a plain colour
  Color DrawingColor, FillColor, StrokeColor, Shadow;
  int GlareTransparency = 0;
};
struct CustomToolPalette : BasePalette {  // pictured, like the rainbow
  Shared<Sprite> StrokeSprite, PatternSprite;
  Color Shadow;
  int GlareTransparency = 0;
};
struct PatternPalette : BasePalette {
  Color StrokeColor;
  Shared<Sprite> PatternSprite;
};
struct ShinePalette : BasePalette {
  Color StrokeColor;
  std::vector<Color> ShineTextureColors;  // the ground's, then one for each layer of glitter
  int GlareTransparency = 0;
};
struct CustomShinePalette : BasePalette {
  Shared<Sprite> PreColoredStroke, PreColoredPattern;
  int GlareTransparency = 0;
};

struct ToolPaletteData {
  std::vector<ToolPalette> ToolItems;
  std::vector<CustomToolPalette> CustomToolItems;
  std::vector<PatternPalette> PatternToolItems;
  std::vector<ShinePalette> ShineToolItems;
  std::vector<CustomShinePalette> CustomShineItems;
  std::vector<int> IndexesSequence;  // ids, as they are shown

  int GetColorsCount() const {
    return int(ToolItems.size() + CustomToolItems.size() + PatternToolItems.size() + ShineToolItems.size() +
               CustomShineItems.size());
  }
};

struct ToolPaletteByType {
  ToolType Type = ToolType::Brush;
  int DefaultItemId = 0;
  ToolPaletteData PaletteData;
  float RainbowChangeMultiplier = 7;
};

// One colour set. Of several palettes of a tool the first counts.
struct ToolColorData {
  std::vector<ToolPaletteByType> palettesByTypes;

  const std::vector<ToolPaletteByType>& GetPalettesData() const { return palettesByTypes; }
  const ToolPaletteByType* Find(ToolType type) const;
  const ToolPaletteByType& Get(ToolType type) const;  // must be there
  int GetColorsCount(ToolType type) const { return Get(type).PaletteData.GetColorsCount(); }
};

}  // namespace App::Tools
