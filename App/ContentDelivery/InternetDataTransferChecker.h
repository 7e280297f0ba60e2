#pragma once
#include "App/ContentDelivery/ContentDeliveryConfiguration.h"
#include "App/ContentDelivery/LoggingService.h"
#include "Async/Task.h"
#include "Injection/Roles.h"
#include "Net/WebRequest.h"

namespace App::ContentDelivery {

class IInternetDataTransferChecker {
 public:
  virtual ~IInternetDataTransferChecker() = default;
  // Whether the content server answers right now. Ends as cancelled, but never fails.
  virtual Engine::Task<bool> CheckConnectionAsync(Engine::CancellationToken token) = 0;
};

struct InternetDataTransferConfiguration {
  int PingRequestTimeout = 3;     // seconds
  int CheckConnectionDelay = 10;  // seconds
};

// Asks the server for the head of the catalogue, twice at most. Without a network or a server it answers at
// once.
class InternetDataTransferChecker : public Engine::Tracked,
                                    public IInternetDataTransferChecker,
                                    public Engine::IDisposable {
 public:
  InternetDataTransferChecker(const InternetDataTransferConfiguration& configuration,
                              const ContentDeliveryConfiguration& server, ILoggingService& log);

  Engine::Task<bool> CheckConnectionAsync(Engine::CancellationToken token) override;
  // Asks again and again. Those who wait at the same time wait for the same answer.
  Engine::Task<> AwaitForConnectionAsync(Engine::CancellationToken token);
  void Dispose() override { _end.Cancel(); }

 private:
  Engine::WebRequest CreateWebRequestWithTimeout() const;
  Engine::Task<> StartConnectionCheckLoop(Engine::CancellationToken token);
  void Log(const std::string& message) const;

  const InternetDataTransferConfiguration& _times;
  const ContentDeliveryConfiguration& _server;
  ILoggingService& _log;
  Engine::Task<> _waiting;
  Engine::CancellationSource _end;
};

}  // namespace App::ContentDelivery
