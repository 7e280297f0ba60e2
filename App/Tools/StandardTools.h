#pragma once
#include "App/Tools/Brushes/BrushSet.h"
#include "App/Tools/PaintingToolServices.h"
#include "App/Tools/Shelf/ToolShelfConfiguration.h"
#include "App/Tools/Sounds/ToolRegistryConfig.h"
#include "App/Tools/ToolType.h"

namespace App::Tools {

// The app's tools as all painting scenes have them, for the Bind functions.
struct StandardTools {
  ColorSettingsProvider colorSettings;
  ToolVisualData toolVisuals;
  ToolRegistryConfig registry = MakeStandardToolRegistry();
  DevicePerformanceToolShelfSettings shelf;
  BrushSet brushes = MakeDefaultBrushes();

  StandardTools();
  static StandardTools& Current() { return OfRun<StandardTools>(); }
};

// For modes whose pictures have all tools.
struct StandardPack : IPackTypeProvider {
  PackType GetPackType() const override { return PackType::Standard; }
};

}  // namespace App::Tools
