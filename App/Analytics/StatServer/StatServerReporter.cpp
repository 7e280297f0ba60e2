#include "App/Analytics/StatServer/StatServerReporter.h"

#include "App/Analytics/ErrorReport.h"
#include "App/Analytics/StatServer/StatServerSender.h"
#include "Async/Waits.h"
#include "Device/Device.h"
#include "Scene/AppEvents.h"
#include "Text/Localization.h"

namespace App::Analytics {

using namespace Engine;

void StatServerReporter::Start() {
  _adAttributionTokenService.TrackFirstStart();
  _statisticsServer.TrackFirstStart(std::nullopt, _attributionService.Id());
  Log::Received().Add(*this, &StatServerReporter::HandleLogMessage);
  TrackSessions().Forget();
}

// A session starts with the run, and again whenever the app is resumed after the first second.
Task<> StatServerReporter::TrackSessions() {
  co_await NextFrame(_scopeLifetime);
  StartSessionTracking();
  co_await Delay(1, _scopeLifetime);
  AppEvents::Current().resumed.Add(*this, &StatServerReporter::StartSessionTracking);
}

void StatServerReporter::StartSessionTracking() {
  const DeviceFacts& facts = Device::Current().facts;
  _statisticsServer.TrackSessionStart({{"appsflyer_id", _attributionService.Id()},
                                       {"os_version", facts.operatingSystem},
                                       {"device_model", facts.model},
                                       {"app_version", facts.version},
                                       {"locale", Localization::Current().CurrentLanguage().name}});
}

void StatServerReporter::HandleLogMessage(const LogEntry& entry) {
  if (entry.level >= LogLevel::Error)
    _statisticsServer.SendEvent(
        "error", {{"scene", _analyticsSender.GetSceneName()}, {"error", WithShortPaths(entry.text)}});
}

}  // namespace App::Analytics
