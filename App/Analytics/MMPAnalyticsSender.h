#pragma once
#include <string>

#include "App/Analytics/AnalyticsParameterInfo.h"

namespace App::Analytics::MMP {

// Reports to the maker's own statistics server.
class AnalyticsSender {
 public:
  void SendEvent(const std::string& eventName, const AnalyticsParameters& payload = {});
  void TrackOnBoardingPass() { SendEvent("onboarding-pass"); }
};

}  // namespace App::Analytics::MMP
