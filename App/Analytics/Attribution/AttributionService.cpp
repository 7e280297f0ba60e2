#include "App/Analytics/Attribution/AttributionService.h"

#include "Core/Log.h"
#include "Device/Device.h"
#include "Storage/Preferences.h"

namespace App::Analytics {
namespace {

using namespace Engine;

constexpr const char *FirstLaunchCompletedKey = "AppsFlyerFirstLaunchCompleted", *ShelfHashKey = "shelf-hash";

void Tell(const std::string& callback, const std::string& data) {
  Log::Info("[Attribution] " + callback + ": " + data);
}

}  // namespace

AttributionService::AttributionService(const AttributionPreferences& attributionPreferences)
    : _preferences(attributionPreferences) {
  Preferences& preferences = Preferences::Current();
  _isFirstLaunch = !preferences.Has(ShelfHashKey) && !preferences.Has(FirstLaunchCompletedKey);
  if (_isFirstLaunch) preferences.SetInt(FirstLaunchCompletedKey, 1);
}

std::string AttributionService::Id() const { return Device::Current().facts.attributionId; }

void AttributionService::SendEvent(const std::string& id, const Parameters& parameters) {
  if (!IsInitialized()) return;
  StatisticsEvent event{"AppsFlyer", id, {}};
  for (const auto& [name, value] : parameters) event.parameters.emplace_back(name, value);
  Device::Current().SendStatistics(std::move(event));
}

void AttributionService::TrackAttributionFirstLaunch() {
  if (_isFirstLaunch) SendEvent(AttributionEventNames::FIRST_LAUNCH);
}

void AttributionService::onConversionDataSuccess(const std::string& conversionData) {
  Tell("didReceiveConversionData", conversionData);
}
void AttributionService::onConversionDataFail(const std::string& error) {
  Tell("didReceiveConversionDataWithError", error);
}
void AttributionService::onAppOpenAttribution(const std::string& attributionData) {
  Tell("onAppOpenAttribution", attributionData);
}
void AttributionService::onAppOpenAttributionFailure(const std::string& error) {
  Tell("onAppOpenAttributionFailure", error);
}

}  // namespace App::Analytics
