#include "App/Analytics/OutsideEvents.h"

#include "Core/Log.h"
#include "Device/Device.h"

namespace App::Analytics::OutsideEvents {

void SendEventWithLog(const std::string& eventName, const OutsideParameters& eventData) {
  Engine::Device::Current().SendStatistics({"Analytics", eventName, eventData});
}

}  // namespace App::Analytics::OutsideEvents
