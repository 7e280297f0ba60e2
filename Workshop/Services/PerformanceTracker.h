#pragma once
#include <string_view>

namespace Workshop {

// For those who measure the app; this build keeps none of it.
struct PerformanceTracker {
  static void StartTracking() {}
  static void TrackEvent(std::string_view /*actionName*/) {}
};

}  // namespace Workshop
