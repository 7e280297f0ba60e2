#include <gtest/gtest.h>

#include "Async/FrameLoop.h"
#include "Core/Run.h"
#include "Core/Time.h"
#include "Device/Device.h"
#include "Scene/AppEvents.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"
#include "Text/Localization.h"
#include "Toolkit/Reminders/NotificationController.h"

namespace Toolkit {
namespace {

using namespace Engine;
using namespace std::chrono_literals;

class Reminders : public testing::Test {
 protected:
  Reminders() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    Time::Current().utcNow = [] { return std::chrono::system_clock::time_point(); };
  }
  static NotificationController& Add(const std::string& name) {
    return Scenes::Current().Persistent().AddChild(name).AddComponent<NotificationController>();
  }
  static void Step() { FrameLoop::Current().Step(0.02); }

  TempFolder folder_;
  Engine::Run run_;
  Device& device_ = Device::Current();
};

TEST_F(Reminders, TwoWaitWhileTheAppIsAwayAndGoWhenItComesBack) {
  Add("Controller").qnAppTitleKey = "app-name";
  AppEvents::Current().paused();
  AppEvents::Current().quitting();
  ASSERT_EQ(device_.scheduled.size(), 2u);
  EXPECT_EQ(device_.scheduled[0].fireTime.time_since_epoch(), 72h);
  EXPECT_EQ(device_.scheduled[0].repeatEvery, 0s);
  EXPECT_EQ(device_.scheduled[0].title, "Doodle Sheets");
  EXPECT_EQ(device_.scheduled[1].fireTime.time_since_epoch(), 7 * 24h);
  EXPECT_EQ(device_.scheduled[1].repeatEvery, 4 * 24h);
  EXPECT_EQ(device_.scheduled[1].text, "Vexi Lom and his friends are waiting for you");
  AppEvents::Current().resumed();
  EXPECT_TRUE(device_.scheduled.empty());
}

TEST_F(Reminders, SpeakTheLanguageIfTheyCan) {
  const NotificationController& controller = Add("Controller");
  const std::string english = controller.GetLocalizedText("later-message", "english");
  for (const char* language : {"Polish", "Klingon"})
    EXPECT_EQ(controller.GetLocalizedText("later-message", language), english) << language;
  for (const char* language : {"Russian", "Chinese (Simplified)", "Portuguese (Brazil)"}) {
    Localization::Current().SetLanguage(language);
    EXPECT_NE(controller.GetLocalizedText("later-message"), english) << language;
  }
}

TEST_F(Reminders, AskForPermissionOnceEver) {
  NotificationController& controller = Add("Controller");
  controller.RegisterForNotif();
  Step();
  EXPECT_EQ(Preferences::Current().GetInt("REQUESTED"), 0);
  ASSERT_EQ(device_.Alerts().size(), 1u);
  device_.AnswerAlert(device_.Alerts()[0].id, -2);
  Step();
  EXPECT_EQ(Preferences::Current().GetInt("REQUESTED"), 1);
  device_.SetNotificationPermission(Permission::NotAsked);
  controller.RegisterForNotif();
  EXPECT_TRUE(device_.Alerts().empty());
}

TEST_F(Reminders, ASecondControllerGoes) {
  NotificationController& first = Add("First");
  Add("Second");
  Step();
  EXPECT_EQ(NotificationController::Instance(), &first);
  EXPECT_FALSE(Scenes::Current().Find("Second"));
}

}  // namespace
}  // namespace Toolkit
