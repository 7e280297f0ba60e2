#pragma once
#include "App/Analytics/StatServer/AnalyticsEvent.h"
#include "App/Analytics/StatServer/DeviceInfoProvider.h"

namespace App::Analytics::StatServer {

// Writes into an event when and where it happened.
class EventEnricher : public Engine::Tracked {
 public:
  EventEnricher(const DeviceInfoProvider& deviceInfoProvider, const AppSetIdManager& appSetIdManager)
      : _deviceInfoProvider(deviceInfoProvider), _appSetIdManager(appSetIdManager) {}

  // In the first seconds of the very first run this waits until the store has been asked for the
  // installation's identifier.
  Engine::Task<> EnrichEventAsync(AnalyticsEvent& event, Engine::CancellationToken token);

 private:
  const DeviceInfoProvider& _deviceInfoProvider;
  const AppSetIdManager& _appSetIdManager;
};

}  // namespace App::Analytics::StatServer
