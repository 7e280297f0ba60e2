#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "App/Analytics/Attribution/AppsFlyerService.h"
#include "Core/Log.h"

namespace App::Analytics {

// Tells the maker's server by itself of the first start, of every time that the child comes back, and of
// errors in the log.
class MMPAnalyticsCaller : public Engine::Tracked, public Engine::IStartable {
 public:
  MMPAnalyticsCaller(MMP::AnalyticsSender& statisticsServer, const AnalyticsSender& analyticsSender,
                     IAppsFlyerService& appsFlyerService,
                     AdAttributionTokenService& adAttributionTokenService,
                     Engine::CancellationToken scopeLifetime)
      : _statisticsServer(statisticsServer),
        _analyticsSender(analyticsSender),
        _appsFlyerService(appsFlyerService),
        _adAttributionTokenService(adAttributionTokenService),
        _scopeLifetime(std::move(scopeLifetime)) {}

  void Start() override;

 private:
  Engine::Task<> TrackSessions();
  void StartSessionTracking();
  void HandleLogMessage(const Engine::LogEntry& entry);

  MMP::AnalyticsSender& _statisticsServer;
  const AnalyticsSender& _analyticsSender;
  IAppsFlyerService& _appsFlyerService;
  AdAttributionTokenService& _adAttributionTokenService;
  Engine::CancellationToken _scopeLifetime;
};

}  // namespace App::Analytics
