#include "Toolkit/Reminders/NotificationController.h"

#include "Async/Waits.h"
#include "Core/Run.h"
#include "Core/Time.h"
#include "Device/Device.h"
#include "Scene/AppEvents.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"
#include "Text/Localization.h"

namespace Toolkit {
namespace {

using namespace Engine;

constexpr const char* KeyToPermission = "REQUESTED";
constexpr const char* Channel = "channel_id";

struct Controller {
  Ref<NotificationController> instance;
};

}  // namespace

std::chrono::seconds NotificationController::TimerStruct::Length() const {
  using namespace std::chrono;
  return hours * 1h + minutes * 1min + seconds * 1s + days * 24h;
}

NotificationController::TimerStruct NotificationController::TimerStruct::operator+(
    const TimerStruct& other) const {
  return {days + other.days, hours + other.hours, minutes + other.minutes, seconds + other.seconds};
}

NotificationController* NotificationController::Instance() { return OfRun<Controller>().instance.Get(); }

void NotificationController::OnCreated() {
  if (Instance()) return Object().Destroy();
  OfRun<Controller>().instance = *this;
  Scenes::Current().KeepAcrossScenes(Object());
  AppEvents& app = AppEvents::Current();
  app.paused.Add(*this, &NotificationController::ScheduleReminders);
  app.quitting.Add(*this, &NotificationController::ScheduleReminders);
  app.resumed.Add(*this, &NotificationController::CancelReminders);
}

void NotificationController::OnStart() {
  if (registerOnStart) RegisterForNotif();
}

void NotificationController::Settings(TimerStruct firstNot, TimerStruct repNot) {
  firstNotificationTimer = firstNot;
  repeatNotificationTimer = repNot;
}

void NotificationController::RegisterForNotif() {
  AskForPermission().Forget();
  Device::Current().RegisterChannel({Channel, "Default Channel", "Generic notifications"});
}

Task<> NotificationController::AskForPermission() {
  if (Preferences::Current().GetInt(KeyToPermission) == 1) co_return;
  Device& device = Device::Current();
  device.RequestNotificationPermission();
  co_await WaitUntil([&device] { return device.NotificationPermission() != Permission::Pending; },
                     Lifetime());
  Preferences::Current().SetInt(KeyToPermission, 1);
}

std::string NotificationController::GetLocalizedText(const std::string& nameOfText,
                                                     const std::string& language) const {
  return _texts.Text(nameOfText,
                     language.empty() ? Localization::Current().CurrentLanguage().name : language);
}

void NotificationController::ScheduleReminders() {
  CancelReminders();
  Schedule(firstNotificationTimer, {}, GetLocalizedText("instant-message"));
  Schedule(firstNotificationTimer + repeatNotificationTimer, repeatNotificationTimer.Length(),
           GetLocalizedText("later-message"));
}

void NotificationController::Schedule(const TimerStruct& after, std::chrono::seconds repeatEvery,
                                      const std::string& text) const {
  const std::string title = qnAppTitleKey.empty() ? "" : Localization::Current().TextOf(qnAppTitleKey);
  Device::Current().Schedule({.channel = Channel,
                              .title = title,
                              .text = text,
                              .smallIcon = "icon_grey",
                              .largeIcon = "icon_large",
                              .fireTime = Time::UtcNow() + after.Length(),
                              .repeatEvery = repeatEvery});
}

void NotificationController::CancelReminders() {
  Device::Current().CancelDisplayed();
  Device::Current().CancelScheduled();
}

}  // namespace Toolkit
