#pragma once
#include <string>

#include "Core/Tracked.h"

namespace App::Onboarding {

// Starts the reminders: when a parent allows them, in the onboarding or in the parents' area, or after the
// intro if the onboarding was never shown.
class NotificationDispatcher : public Engine::Tracked {
 public:
  NotificationDispatcher();
  void EnableNotification();

 private:
  std::string _qnAppTitleKey = "app-name";
  std::string _firstNotificationInterval = "3.0.0.0";  // days.hours.minutes.seconds
  std::string _repeatNotificationInterval = "7.0.0.0";
};

}  // namespace App::Onboarding
