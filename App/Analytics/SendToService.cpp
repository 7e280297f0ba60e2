#include "App/Analytics/SendToService.h"

#include "Device/Device.h"

namespace App::Analytics {

void SendToService(const std::string& service, const std::string& eventName,
                   const AnalyticsParameters& parameters) {
  Engine::StatisticsEvent event{service, eventName, {}};
  for (const auto& [key, value] : parameters) event.parameters.emplace_back(key, value);
  Engine::Device::Current().SendStatistics(std::move(event));
}

}  // namespace App::Analytics
