#include "App/Analytics/StatServer/DeviceInfoProvider.h"

#include "App/Analytics/StatServer/AnalyticsEvent.h"
#include "App/Shell/Context.h"
#include "Core/Time.h"
#include "Device/Device.h"
#include "Storage/Preferences.h"
#include "Toolkit/Screen/DeviceKind.h"

namespace App::Analytics::StatServer {
namespace {

using namespace Engine;

constexpr const char *ShelfHashKey = "shelf-hash", *GuidKey = "mmp_guid",
                     *FirstStartCompletedKey = "FirstStartCompleted";

}  // namespace

std::string DeviceInfoProvider::GetVendorId() const {
  Preferences& preferences = Preferences::Current();
  if (!HasVendorId()) {
    const std::string& given = _appSetIdManager.AppSetId();
    preferences.SetString(GuidKey, given.empty() ? NewUuid() : given);
  }
  return preferences.GetString(GuidKey);
}

bool DeviceInfoProvider::HasVendorId() { return !Preferences::Current().GetString(GuidKey).empty(); }

std::string DeviceInfoProvider::GetPlatform() {
  if (Device::Current().facts.platform != Platform::Android) return "ios";
  return Shell::Context::TargetStore == Shell::Store::STORE_AMAZON ? "amazon" : "android";
}

std::string DeviceInfoProvider::GetDeviceType() {
  using namespace Toolkit;
  return DeviceKindFor::Statistics() == DeviceKind::Tablet ? "tablet" : "phone";
}

std::int64_t DeviceInfoProvider::GetUnixTimestamp() {
  return std::chrono::floor<std::chrono::seconds>(Time::UtcNow()).time_since_epoch().count();
}

bool DeviceInfoProvider::IsFirstInstall() { return !Preferences::Current().Has(ShelfHashKey); }

bool DeviceInfoProvider::IsFirstStartReported() { return Preferences::Current().Has(FirstStartCompletedKey); }

void DeviceInfoProvider::MarkFirstStartReported() {
  Preferences::Current().SetAtOnce(FirstStartCompletedKey, 1);
}

}  // namespace App::Analytics::StatServer
