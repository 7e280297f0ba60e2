#pragma once
#include <chrono>
#include <cstdint>
#include <string>

#include "Async/Task.h"
#include "Scene/Component.h"
#include "Toolkit/Languages/TextTables.h"

namespace Toolkit {

// Reminds of the app while it isn't used: once after the first time span, then again and again. Coming back
// takes all reminders away. There is one for the run; a second one removes its object.
class NotificationController : public Engine::Component {
 public:
  struct TimerStruct {
    std::int32_t days = 0, hours = 0, minutes = 0, seconds = 0;

    std::chrono::seconds Length() const;
    TimerStruct operator+(const TimerStruct& other) const;
    bool operator==(const TimerStruct&) const = default;
  };

  TimerStruct firstNotificationTimer{3, 0, 0, 0};
  TimerStruct repeatNotificationTimer{4, 0, 0, 0};
  std::string qnAppTitleKey;  // the term whose words are the reminders' title
  bool registerOnStart = false;

  static NotificationController* Instance();

  // Asks the user for the permission, once ever.
  void RegisterForNotif();
  void Settings(TimerStruct firstNot, TimerStruct repNot);
  // In the current language when none is given.
  std::string GetLocalizedText(const std::string& nameOfText, const std::string& language = "") const;

  void OnCreated() override;
  void OnStart() override;

 private:
  void ScheduleReminders();
  void Schedule(const TimerStruct& after, std::chrono::seconds repeatEvery, const std::string& text) const;
  void CancelReminders();
  Engine::Task<> AskForPermission();

  TextTables _texts{"Reminders"};
};

}  // namespace Toolkit
