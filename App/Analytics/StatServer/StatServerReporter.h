#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "App/Analytics/Attribution/AttributionService.h"
#include "Core/Log.h"

namespace App::Analytics {

// Tells the maker's server by itself of the first start, of every time that the child comes back, and of
// errors in the log.
class StatServerReporter : public Engine::Tracked, public Engine::IStartable {
 public:
  StatServerReporter(StatServer::StatServerSender& statisticsServer, const AnalyticsSender& analyticsSender,
                     AttributionService& attributionService,
                     AdAttributionTokenService& adAttributionTokenService,
                     Engine::CancellationToken scopeLifetime)
      : _statisticsServer(statisticsServer),
        _analyticsSender(analyticsSender),
        _attributionService(attributionService),
        _adAttributionTokenService(adAttributionTokenService),
        _scopeLifetime(std::move(scopeLifetime)) {}

  void Start() override;

 private:
  Engine::Task<> TrackSessions();
  void StartSessionTracking();
  void HandleLogMessage(const Engine::LogEntry& entry);

  StatServer::StatServerSender& _statisticsServer;
  const AnalyticsSender& _analyticsSender;
  AttributionService& _attributionService;
  AdAttributionTokenService& _adAttributionTokenService;
  Engine::CancellationToken _scopeLifetime;
};

}  // namespace App::Analytics
