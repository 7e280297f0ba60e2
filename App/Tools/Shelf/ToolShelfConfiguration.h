#pragma once
#include <vector>

#include "App/SystemCapabilities/SystemCapabilitiesService.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// Which tools stand on the board, in order, and where it is.
struct ToolShelfConfiguration {
  float PanelHeight = 320;
  float PivotY = 0.5f, PositionY = -40;
  std::vector<ToolType> UsedInstruments;
};

struct DevicePerformanceToolShelfSettings {
  ToolShelfConfiguration DefaultPreset{
      .UsedInstruments = {ToolType::Brush, ToolType::Pencil, ToolType::Marker, ToolType::Fill,
                          ToolType::Pattern, ToolType::Shine, ToolType::Eraser}};
  ToolShelfConfiguration WeakDevicePreset{.UsedInstruments = {ToolType::Brush, ToolType::Fill,
                                                              ToolType::Pattern, ToolType::Shine,
                                                              ToolType::Eraser}};
};

// Chooses once, when its scene is built.
class ToolShelfConfigurationProvider : public IInitializable {
 public:
  ToolShelfConfigurationProvider(const SystemCapability::SystemCapabilitiesService& capabilities,
                                 const DevicePerformanceToolShelfSettings& settings)
      : capabilities_(capabilities), settings_(settings) {}

  void Initialize() override {
    const bool isStrong =
        capabilities_.IsSupported(SystemCapability::CapabilitiesKeys::SupportsNewBrushesKey);
    TargetPreset = isStrong ? settings_.DefaultPreset : settings_.WeakDevicePreset;
  }

  ToolShelfConfiguration TargetPreset;

 private:
  const SystemCapability::SystemCapabilitiesService& capabilities_;
  const DevicePerformanceToolShelfSettings& settings_;
};

inline void BindTargetToolShelfPreset(Scope::Builder& builder,
                                      const DevicePerformanceToolShelfSettings& settings) {
  builder.RegisterInstance(settings);
  builder.Register<ToolShelfConfigurationProvider>();
}

}  // namespace App::Tools
