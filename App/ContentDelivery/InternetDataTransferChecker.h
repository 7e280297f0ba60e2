#pragma once
#include "App/ContentDelivery/ContentDeliveryConfiguration.h"
#include "App/ContentDelivery/LoggingService.h"
#include "Async/Task.h"
#include "Net/WebRequest.h"

namespace App::ContentDelivery {

class IInternetDataTransferChecker {
 public:
  virtual ~IInternetDataTransferChecker() = default;
  // Whether the content server answers right now. Ends as cancelled, but never fails.
  virtual Engine::Task<bool> CheckConnectionAsync(Engine::CancellationToken token) = 0;
};

struct InternetDataTransferConfiguration {
  int pingRequestTimeout = 3;  // seconds
};

// Asks the server for the head of the catalogue, twice at most. Without a network or a server it answers at
// once.
class InternetDataTransferChecker : public Engine::Tracked, public IInternetDataTransferChecker {
 public:
  InternetDataTransferChecker(const InternetDataTransferConfiguration& configuration,
                              const ContentDeliveryConfiguration& server, ILoggingService& log);

  Engine::Task<bool> CheckConnectionAsync(Engine::CancellationToken token) override;

 private:
  Engine::WebRequest CreateWebRequestWithTimeout() const;
  void Log(const std::string& message) const;

  const InternetDataTransferConfiguration& _times;
  const ContentDeliveryConfiguration& _server;
  ILoggingService& _log;
};

}  // namespace App::ContentDelivery
