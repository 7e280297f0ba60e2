#include "App/Analytics/FirebaseExtensions.h"

#include <sstream>

#include "Core/Log.h"
#include "Device/Device.h"

namespace App::Analytics::FirebaseExtensions {

void SendEventWithLog(const std::string& eventName, const FirebaseParameters& eventData) {
  Engine::Device::Current().SendStatistics({"Analytics", eventName, eventData});
}

void DebugLogEvent(const std::string& eventName, const FirebaseParameters& eventData) {
  std::ostringstream text;
  text << "[FIREBASE] Event: " << eventName;
  for (const auto& [name, value] : eventData)
    std::visit([&](const auto& shown) { text << "\nParameter: " << name << ", Value: " << shown; }, value);
  Engine::Log::Info(text.str());
}

}  // namespace App::Analytics::FirebaseExtensions
