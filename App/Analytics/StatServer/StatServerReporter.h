#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "App/Analytics/Attribution/AttributionService.h"
#include "Core/Log.h"

namespace App::Analytics {

// Reports to the maker's server the first start, the start of every session, and errors in the log.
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
