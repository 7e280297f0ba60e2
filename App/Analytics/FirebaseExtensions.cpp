#include "App/Analytics/FirebaseExtensions.h"

#include "Device/Device.h"

namespace App::Analytics::FirebaseExtensions {

void SendEventWithLog(const std::string& eventName, const FirebaseParameters& eventData) {
  Engine::Device::Current().SendStatistics({"Analytics", eventName, eventData});
}

}  // namespace App::Analytics::FirebaseExtensions
