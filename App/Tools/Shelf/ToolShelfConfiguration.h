#pragma once
#include <vector>

#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// Which tools stand on the board, in order, and where it is.
struct ToolShelfConfiguration {
  float panelHeight = 320;
  float pivotY = 0.5f, positionY = -40;
  std::vector<ToolType> usedInstruments;
};

struct DevicePerformanceToolShelfSettings {
  ToolShelfConfiguration defaultPreset{
      .usedInstruments = {ToolType::Brush, ToolType::Pencil, ToolType::Marker, ToolType::Fill,
                          ToolType::Pattern, ToolType::Shine, ToolType::Eraser}};
  ToolShelfConfiguration weakDevicePreset{.usedInstruments = {ToolType::Brush, ToolType::Fill,
                                                              ToolType::Pattern, ToolType::Shine,
                                                              ToolType::Eraser}};
};

// Chooses the preset for this device once, when its scene is built.
class ToolShelfConfigurationProvider : public IInitializable {
 public:
  ToolShelfConfigurationProvider(const SystemCapability::SystemCapabilitiesService& capabilities,
                                 const DevicePerformanceToolShelfSettings& settings)
      : _capabilities(capabilities), _settings(settings) {}

  void Initialize() override {
    const bool isStrong =
        _capabilities.IsSupported(SystemCapability::CapabilitiesKeys::SupportsNewBrushesKey);
    targetPreset = isStrong ? _settings.defaultPreset : _settings.weakDevicePreset;
  }

  ToolShelfConfiguration targetPreset;

 private:
  const SystemCapability::SystemCapabilitiesService& _capabilities;
  const DevicePerformanceToolShelfSettings& _settings;
};

inline void BindTargetToolShelfPreset(Scope::Builder& builder,
                                      const DevicePerformanceToolShelfSettings& settings) {
  builder.RegisterInstance(settings);
  builder.Register<ToolShelfConfigurationProvider>();
}

}  // namespace App::Tools
