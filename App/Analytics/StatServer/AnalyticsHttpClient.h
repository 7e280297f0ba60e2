#pragma once
#include <vector>

#include "App/Analytics/StatServer/AnalyticsEvent.h"
#include "App/Analytics/StatServer/StatServerConfiguration.h"
#include "Async/Task.h"

namespace App::Analytics::StatServer {

struct SendResult {
  bool success = false;                   // whether the server has taken any
  std::vector<EventRecord> failedEvents;  // those to be sent again
};

class AnalyticsHttpClient : public Engine::Tracked {
 public:
  explicit AnalyticsHttpClient(const StatServerConfiguration& server) : _server(server) {}

  bool HasServer() const { return !_server.baseUrl.empty(); }

  // Sends all events in one request, each as a line of JSON.
  Engine::Task<SendResult> SendEventsAsync(std::vector<EventRecord> events, Engine::CancellationToken token);
  static SendResult ProcessServerResponse(const std::string& responseJson,
                                          const std::vector<EventRecord>& originalEvents);

 private:
  const StatServerConfiguration& _server;
};

}  // namespace App::Analytics::StatServer
