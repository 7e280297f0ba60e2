#pragma once
#include <string>

#include "App/Analytics/AnalyticsParameterInfo.h"
#include "Async/Task.h"

// The outside service for events. It has to be prepared first: until then everything waits here, and when
// that fails, nothing is sent in this run. What goes wrong on the way is only a warning in the log, since an
// error would be the next event.
namespace App::Analytics::OutsideUser {

Engine::Task<> SendEvent(std::string eventName, AnalyticsParameters parameters);
Engine::Task<> SetUserProperty(std::string name, std::string value);

}  // namespace App::Analytics::OutsideUser
