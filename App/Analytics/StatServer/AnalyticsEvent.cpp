#include "App/Analytics/StatServer/AnalyticsEvent.h"

#include <unistd.h>

#include <array>

#include "Core/Failure.h"

namespace App::Analytics::StatServer {

using Engine::JsonValue;

AnalyticsEvent::AnalyticsEvent(std::string eventName, Payload data) : eventType(std::move(eventName)) {
  if (data.empty()) return;
  JsonValue::Object members;
  for (auto& [key, value] : data) members.push_back({std::move(key), JsonValue(std::move(value))});
  payload = JsonValue(std::move(members));
}

std::string NewUuid() {
  std::string uuid = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";
  std::array<std::uint8_t, 36> random{};
  if (getentropy(random.data(), random.size()) != 0)
    throw Engine::Failure("the system has no random numbers");
  for (std::size_t i = 0; i < uuid.size(); ++i) {
    if (uuid[i] == 'x') uuid[i] = "0123456789abcdef"[random[i] & 15];
    if (uuid[i] == 'y') uuid[i] = "89ab"[random[i] & 3];
  }
  return uuid;
}

}  // namespace App::Analytics::StatServer
