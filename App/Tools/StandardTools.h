#pragma once
#include "App/Tools/Brushes/BrushSet.h"
#include "App/Tools/Shelf/ToolShelfConfiguration.h"
#include "App/Tools/Sounds/ToolRegistryConfig.h"

namespace App::Tools {

// The app's tools as all painting scenes have them, for the Bind functions.
struct StandardTools {
  ToolRegistryConfig registry = MakeStandardToolRegistry();
  DevicePerformanceToolShelfSettings shelf;
  BrushSet brushes = MakeDefaultBrushes();

  static StandardTools& Current() { return OfRun<StandardTools>(); }
};

}  // namespace App::Tools
