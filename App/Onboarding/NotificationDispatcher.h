#pragma once
#include <string>

#include "Core/Tracked.h"

namespace App::Onboarding {

// Brings the reminders to life, for parents who allowed them: at the first start, or later in their area.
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
