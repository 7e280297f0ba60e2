#include "App/Analytics/MMPAnalyticsSender.h"

#include "App/Analytics/SendToService.h"

namespace App::Analytics::MMP {

void AnalyticsSender::SendEvent(const std::string& eventName, const AnalyticsParameters& payload) {
  SendToService("MMP", eventName, payload);
}

}  // namespace App::Analytics::MMP
