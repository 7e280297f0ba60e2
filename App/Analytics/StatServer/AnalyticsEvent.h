#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "Storage/Json.h"

namespace App::Analytics::StatServer {

// What an event tells beside its type: null, texts, booleans, whole numbers, or objects of these.
struct PayloadMember {
  std::string key;
  Engine::JsonValue::Data value;
};
using Payload = std::vector<PayloadMember>;

// One event as the server gets it.
struct AnalyticsEvent {
  std::string bundleId, platform, device, vendorId, eventType;
  std::int64_t timestamp = 0;  // seconds
  Engine::JsonValue payload;   // null without members
  std::string internalId;      // within the app only

  AnalyticsEvent() = default;
  AnalyticsEvent(std::string eventName, Payload data);

  void Describe(auto& member) {
    member("bundle_id", bundleId), member("platform", platform), member("device", device);
    member("vendor_id", vendorId), member("event_type", eventType);
    member("timestamp", timestamp), member("payload", payload);
  }
};
using EventRecord = std::shared_ptr<const AnalyticsEvent>;

// Such as "3f2b8c1e-0d5a-4e6f-9b7c-1a2d3e4f5a6b".
std::string NewUuid();

}  // namespace App::Analytics::StatServer
