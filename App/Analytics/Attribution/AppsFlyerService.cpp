#include "App/Analytics/Attribution/AppsFlyerService.h"

#include "Core/Log.h"
#include "Device/Device.h"
#include "Storage/Preferences.h"

namespace App::Analytics {
namespace {

using namespace Engine;

constexpr const char *FirstLaunchCompletedKey = "AppsFlyerFirstLaunchCompleted", *ShelfHashKey = "shelf-hash";

void Tell(const std::string& callback, const std::string& data) {
  Log::Info("[AppsFlyer] " + callback + ": " + data);
}

}  // namespace

AppsFlyerService::AppsFlyerService(const AppsFlyerPreferences& appsFlyerPreferences)
    : _preferences(appsFlyerPreferences) {
  Preferences& preferences = Preferences::Current();
  _isFirstLaunch = !preferences.Has(ShelfHashKey) && !preferences.Has(FirstLaunchCompletedKey);
  if (_isFirstLaunch) preferences.SetInt(FirstLaunchCompletedKey, 1);
}

std::string AppsFlyerService::Id() const { return Device::Current().facts.appsFlyerId; }

void AppsFlyerService::SendEvent(const std::string& id, const Parameters& parameters) {
  if (!IsInitialized()) return;
  StatisticsEvent event{"AppsFlyer", id, {}};
  for (const auto& [name, value] : parameters) event.parameters.emplace_back(name, value);
  Device::Current().SendStatistics(std::move(event));
}

void AppsFlyerService::TrackAppsFlyerFirstLaunch() {
  if (_isFirstLaunch) SendEvent(AFEventID::FIRST_LAUNCH);
}

void AppsFlyerService::onConversionDataSuccess(const std::string& conversionData) {
  Tell("didReceiveConversionData", conversionData);
}
void AppsFlyerService::onConversionDataFail(const std::string& error) {
  Tell("didReceiveConversionDataWithError", error);
}
void AppsFlyerService::onAppOpenAttribution(const std::string& attributionData) {
  Tell("onAppOpenAttribution", attributionData);
}
void AppsFlyerService::onAppOpenAttributionFailure(const std::string& error) {
  Tell("onAppOpenAttributionFailure", error);
}

}  // namespace App::Analytics
