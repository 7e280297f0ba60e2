#pragma once
#include <optional>

#include "App/Tools/Palettes/ColorSettingsProvider.h"

namespace App::Tools {

class ShineToolDataProvider;

class IToolItemProvider {
 public:
  virtual ~IToolItemProvider() = default;
  // None for a colour that the tool doesn't have.
  virtual std::optional<ToolDataset> TryGetToolItem(int id, ToolType type) const = 0;
};

// Makes tool items of the palettes in force.
class ToolItemProvider : public IToolItemProvider {
 public:
  ToolItemProvider(const IColorDataProvider& packColorsSettings, const ShineToolDataProvider& shines)
      : _packColorsSettings(packColorsSettings), _shines(shines) {}

  std::optional<ToolDataset> TryGetToolItem(int id, ToolType type) const override;

 private:
  ToolDataset Item(const ToolPalette& entry) const;
  ToolDataset Item(const CustomToolPalette& entry) const;
  ToolDataset Item(const PatternPalette& entry) const;
  ToolDataset Item(const ShinePalette& entry) const;
  ToolDataset Item(const CustomShinePalette& entry) const;

  const IColorDataProvider& _packColorsSettings;
  const ShineToolDataProvider& _shines;
};

}  // namespace App::Tools
