#include "App/Analytics/OutsideEvents.h"

#include <sstream>

#include "Core/Log.h"
#include "Device/Device.h"

namespace App::Analytics::OutsideEvents {

void SendEventWithLog(const std::string& eventName, const OutsideParameters& eventData) {
  Engine::Device::Current().SendStatistics({"Analytics", eventName, eventData});
}

void DebugLogEvent(const std::string& eventName, const OutsideParameters& eventData) {
  std::ostringstream text;
  text << "[FIREBASE] Event: " << eventName;
  for (const auto& [name, value] : eventData)
    std::visit([&](const auto& shown) { text << "\nParameter: " << name << ", Value: " << shown; }, value);
  Engine::Log::Info(text.str());
}

}  // namespace App::Analytics::OutsideEvents
