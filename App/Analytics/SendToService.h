#pragma once
#include <string>

#include "App/Analytics/AnalyticsParameterInfo.h"

namespace App::Analytics {

// Hands an event to one of the device's statistics services.
void SendToService(const std::string& service, const std::string& eventName,
                   const AnalyticsParameters& parameters = {});

}  // namespace App::Analytics
