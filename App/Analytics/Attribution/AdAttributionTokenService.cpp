#include "App/Analytics/Attribution/AdAttributionTokenService.h"

#include "Core/Log.h"
#include "Storage/Preferences.h"

namespace App::Analytics {
namespace {

using namespace Engine;

constexpr const char *TokenKey = "attribution-token", *SuccessKey = "ad-attribution-first-success";

std::string GetAttributionToken() {
  Log::Info("Attribution data fetching implemented only for iOS");
  return "";
}

}  // namespace

AdAttributionTokenService::AdAttributionTokenService(const StatServerConfiguration& server)
    : _server(server) {
  Preferences& preferences = Preferences::Current();
  _isTokenRequired = !preferences.Has(SuccessKey);
  if (!_isTokenRequired) return;
  if (!preferences.Has(TokenKey)) preferences.SetString(TokenKey, GetAttributionToken());
  _token = preferences.GetString(TokenKey);
}

// A token that wasn't taken is sent again at the next start.
Task<> AdAttributionTokenService::SendToken() {
  if (!_isTokenRequired) co_return;
  if (!co_await AdAttributionSender::PostAdAttribution(_server, _token)) co_return;
  Preferences::Current().Delete(TokenKey);
  Preferences::Current().SetInt(SuccessKey, 1);
}

}  // namespace App::Analytics
