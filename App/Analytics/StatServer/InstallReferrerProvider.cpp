#include "App/Analytics/StatServer/InstallReferrerProvider.h"

#include "App/Analytics/StatServer/StoreAnswer.h"
#include "Device/Device.h"
#include "Storage/Preferences.h"

namespace App::Analytics::StatServer {
namespace {

using namespace Engine;

constexpr const char* CacheKey = "AndroidInstallReferrer";

}  // namespace

Task<> InstallReferrerProvider::Fetch() {
  if (Read(Preferences::Current().GetString(CacheKey))) co_return;
  try {
    const std::string answer = co_await AnswerOf(Device::Current().RequestInstallReferrer());
    if (!Read(answer)) co_return;
    Preferences::Current().SetString(CacheKey, answer);
  } catch (const Cancelled&) {
    throw;
  } catch (const std::exception&) {  // the store is asked again at the next start
  }
}

bool InstallReferrerProvider::Read(const std::string& text) {
  if (text.empty()) return false;
  try {
    _referrerData = JsonValue::Parse(text);
  } catch (const Failure&) {  // what is no JSON counts as unknown
  }
  return _referrerData.Is<JsonValue::Object>();
}

}  // namespace App::Analytics::StatServer
