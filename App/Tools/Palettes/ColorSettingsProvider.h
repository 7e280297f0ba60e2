#pragma once
#include <vector>

#include "App/Tools/Palettes/ToolPalettes.h"

namespace App::Tools {

class IToolSettingsProvider {
 public:
  virtual ~IToolSettingsProvider() = default;
  virtual ToolType GetDefaultTool(PackType packType, ToolsState state) const = 0;
};

struct PackColorsSettings {
  PackType Type = PackType::Standard;
  ToolType DefaultDrawingTool = ToolType::DrawMarker, DefaultColoringTool = ToolType::Brush;
  const ToolColorData* ColorData = nullptr;
};

// Each pack's colours and the tools that its stages begin with.
class ColorSettingsProvider : public IToolSettingsProvider {
 public:
  std::vector<PackColorsSettings> packsSettings;

  const PackColorsSettings* GetSettings(PackType packType) const;
  const ToolColorData& GetData(PackType packType) const;
  ToolType GetDefaultTool(PackType packType, ToolsState state) const override;

 private:
  const PackColorsSettings& SettingsOf(PackType packType) const;
};

class IColorDataProvider {
 public:
  virtual ~IColorDataProvider() = default;
  virtual const ToolColorData& GetData() const = 0;
};

// The colours of the current picture's pack.
class ColorDataProvider : public IColorDataProvider {
 public:
  ColorDataProvider(const ColorSettingsProvider& settings, const IPackTypeProvider& packTypeProvider)
      : _settings(settings), _packTypeProvider(packTypeProvider) {}

  const ToolColorData& GetData() const override { return _settings.GetData(_packTypeProvider.GetPackType()); }

 private:
  const ColorSettingsProvider& _settings;
  const IPackTypeProvider& _packTypeProvider;
};

}  // namespace App::Tools
