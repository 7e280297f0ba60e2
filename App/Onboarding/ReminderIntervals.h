#pragma once
#include <string>

#include "Toolkit/Reminders/NotificationController.h"

namespace App::Onboarding {

// Sets a timer to "days.hours.minutes.seconds". Anything else leaves it as it is; parts that are no numbers
// are logged with the field's name.
void ReadInterval(const std::string& text, const std::string& field,
                  Toolkit::NotificationController::TimerStruct& timer);

}  // namespace App::Onboarding
