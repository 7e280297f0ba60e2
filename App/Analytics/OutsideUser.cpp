#include "App/Analytics/OutsideUser.h"

#include "App/Analytics/OutsideEvents.h"
#include "Core/Log.h"
#include "Core/Run.h"
#include "Device/Device.h"

namespace App::Analytics::OutsideUser {
namespace {

using namespace Engine;

Task<bool> Prepare() {
  try {
    co_await Device::Current().PrepareStatistics();
  } catch (const std::exception& error) {
    Log::Warning(std::string("no events in this run: ") + error.what());
    co_return false;
  }
  co_return true;
}

struct Service {
  Task<bool> isReady = Prepare();
};

template <class Action>
Task<> WhenReady(Action action) {
  if (!co_await OfRun<Service>().isReady) co_return;
  try {
    action();
  } catch (const std::exception& error) {
    Log::Warning(std::string("an event was not sent: ") + error.what());
  }
}

}  // namespace

Task<> SendEvent(std::string eventName, AnalyticsParameters parameters) {
  return WhenReady([eventName, parameters] {
    OutsideParameters texts;
    for (const auto& [key, value] : parameters) texts.emplace_back(key, value);
    OutsideEvents::SendEventWithLog(eventName, texts);
  });
}

Task<> SetUserProperty(std::string name, std::string value) {
  return WhenReady([name, value] { Device::Current().SetUserProperty(name, value); });
}

}  // namespace App::Analytics::OutsideUser
