#include "App/Tools/ToolItemProvider.h"

#include <algorithm>

#include "App/Tools/Shine/ShineToolDataProvider.h"
#include "Core/Log.h"

namespace App::Tools {

// Of an id that is in several lists the first list's entry counts.
std::optional<ToolDataset> ToolItemProvider::TryGetToolItem(int id, ToolType type) const {
  const ToolPaletteData& palette = _packColorsSettings.GetData().Get(type).PaletteData;
  std::optional<ToolDataset> item;
  const auto search = [&](const auto& entries) {
    if (item) return;
    const auto found = std::ranges::find(entries, id, &BasePalette::ID);
    if (found != entries.end()) item = Item(*found);
  };
  search(palette.ToolItems);
  search(palette.CustomToolItems);
  search(palette.PatternToolItems);
  search(palette.ShineToolItems);
  search(palette.CustomShineItems);
  if (!item) {
    Log::Error("TryGetToolItem — can't find tool = " + std::to_string(id));
    return std::nullopt;
  }
  item->ColorId = id;
  item->CurrentToolType = type;
  return item;
}

ToolDataset ToolItemProvider::Item(const ToolPalette& entry) const {
  return {.FillColor = entry.FillColor,
          .StrokeColor = entry.StrokeColor,
          .ShadowColor = entry.Shadow,
          .DrawingColor = entry.DrawingColor,
          .GlareTransparency = entry.GlareTransparency};
}

ToolDataset ToolItemProvider::Item(const CustomToolPalette& entry) const {
  return {.ShadowColor = entry.Shadow,
          .StrokeSprite = entry.StrokeSprite,
          .PatternSprite = entry.PatternSprite,
          .GlareTransparency = entry.GlareTransparency};
}

ToolDataset ToolItemProvider::Item(const PatternPalette& entry) const {
  return {.StrokeColor = entry.StrokeColor, .PatternSprite = entry.PatternSprite};
}

ToolDataset ToolItemProvider::Item(const ShinePalette& entry) const {
  const Shared<Sprite> icon = _shines.TryGetShineColorIcon(entry.ID);
  if (!icon) Log::Warning("Shine with color id = " + std::to_string(entry.ID) + " was not created");
  return {
      .StrokeColor = entry.StrokeColor, .PatternSprite = icon, .GlareTransparency = entry.GlareTransparency};
}

ToolDataset ToolItemProvider::Item(const CustomShinePalette& entry) const {
  return {.StrokeSprite = entry.PreColoredStroke,
          .PatternSprite = entry.PreColoredPattern,
          .GlareTransparency = entry.GlareTransparency};
}

}  // namespace App::Tools
