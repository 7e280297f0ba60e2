#include "App/ContentDelivery/InternetDataTransferChecker.h"

#include "Async/Waits.h"
#include "Net/Network.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

constexpr int MaxAttempts = 2;
constexpr double PauseBeforeRetry = 0.5;

}  // namespace

InternetDataTransferChecker::InternetDataTransferChecker(
    const InternetDataTransferConfiguration& configuration, const ContentDeliveryConfiguration& server,
    ILoggingService& log)
    : _times(configuration), _server(server), _log(log) {
  const int timeout = configuration.pingRequestTimeout;
  if (timeout <= 0) throw Failure("PingRequestTimeout must be positive: " + std::to_string(timeout));
}

Task<bool> InternetDataTransferChecker::CheckConnectionAsync(CancellationToken token) {
  if (_server.remoteUrlWithoutPostfix.empty()) co_return false;
  if (Network::Current().Reach() == Reachability::None) {
    Log("Network is not reachable");
    co_return false;
  }
  for (int attempt = 1; attempt <= MaxAttempts; ++attempt) {
    const WebResponse response = co_await Send(CreateWebRequestWithTimeout(), token);
    if (response && response.status / 100 == 2) co_return true;
    Log("Connection check failed on attempt " + std::to_string(attempt) + ": " + response.error);
    if (!response && attempt < MaxAttempts) co_await Delay(PauseBeforeRetry, token);
  }
  co_return false;
}

WebRequest InternetDataTransferChecker::CreateWebRequestWithTimeout() const {
  return {.url = _server.GetRemoteFileUrl(CatalogueFile),
          .method = WebMethod::Head,
          // Caches on the way must not answer in place of the server.
          .headers = {{"User-Agent", "DoodleSheetsConnectionChecker/1.0"},
                      {"Cache-Control", "no-cache, no-store, must-revalidate"},
                      {"Pragma", "no-cache"},
                      {"Expires", "0"}},
          .timeoutSeconds = _times.pingRequestTimeout};
}

void InternetDataTransferChecker::Log(const std::string& message) const {
  _log.LogWarning("[InternetDataTransferChecker] " + message);
}

}  // namespace App::ContentDelivery
