#include <gmock/gmock.h>

#include "App/Onboarding/Pages/PageView.h"
#include "App/Onboarding/ReminderIntervals.h"
#include "App/Startup/StartApp.h"
#include "Async/FrameLoop.h"
#include "Device/Device.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Storage/Folders.h"
#include "Storage/Preferences.h"
#include "Support/TempFolder.h"
#include "Toolkit/Reminders/NotificationController.h"
#include "UI/Label.h"

namespace App::Onboarding {
namespace {

using testing::IsEmpty;

class OnboardingTests : public testing::Test {
 protected:
  TempFolder folder_;
  Engine::Run run_;

  void Open() {
    WindowSettings::Current().headless = true;
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    StartApp({.firstScene = "Onboarding"});
    Play(1);
  }
  static void Play(double seconds) {
    for (int i = 0; i < int(seconds * 20); ++i) FrameLoop::Current().Step(0.05);
  }
  template <class View>
  static View& Page() {
    if (View* view = Scenes::Current().FindComponent<View>()) return *view;
    throw Failure("the page isn't there");
  }
  static void Tap(UI::Button& button) {
    ASSERT_TRUE(button.IsInteractable());
    button.clicked();
    Play(0.5);
  }
  static void TapTopic(const std::string& name) {
    for (const auto& topic : Page<TopicsPageView>().topicsButtonViews) {
      TwoStateButton& button = *topic->button;
      if (topic->topicName == name)
        Tap(button.enabledButton->Object().IsActive() ? *button.enabledButton : *button.disabledButton);
    }
  }
  void ExpectMenuAfterTopics() {
    Open();
    Tap(*Page<WelcomePageView>().getStartedButton);
    Tap(*Page<YearsPageView>().buttonSkip);
    Tap(*Page<TopicsPageView>().buttonSkip);
    EXPECT_EQ(Scenes::Current().FindComponent<NotificationPageView>(), nullptr);
    Play(3);
    EXPECT_EQ(Scenes::Current().ActiveName(), "ModeMenu");
  }
  static long Events(const std::string& name) {
    const auto& events = Device::Current().statistics;
    return std::ranges::count(events, name, &StatisticsEvent::name);
  }
  static std::string Stored(const char* key) { return Preferences::Current().GetString(key); }
};

TEST_F(OnboardingTests, StoresWhatTheParentChoseLast) {
  Open();
  Tap(*Page<WelcomePageView>().getStartedButton);

  YearsPageView& years = Page<YearsPageView>();
  EXPECT_FALSE(years.buttonNext->isInteractable);
  Tap(*years.yearButtons[6]->button->disabledButton);
  Tap(*years.yearButtons[3]->button->disabledButton);
  EXPECT_FALSE(years.yearButtons[6]->button->enabledButton->Object().IsActive());
  Tap(*years.buttonNext);
  EXPECT_EQ(Stored("GameDifficulty"), "4");

  TopicsPageView& topics = Page<TopicsPageView>();
  TapTopic("Space");
  TapTopic("Space");
  EXPECT_FALSE(topics.buttonNext->isInteractable);
  for (const char* name : {"Space", "Food", "Animals", "Food"}) TapTopic(name);
  Tap(*topics.buttonNext);
  EXPECT_EQ(Stored("menu-order-data"), R"(["Animals","Space"])");

  UI::Button& allow = *Page<NotificationPageView>().allowNotification;
  allow.clicked();
  allow.clicked();
  EXPECT_NE(Toolkit::NotificationController::Instance(), nullptr);
  EXPECT_EQ(Preferences::Current().GetInt("IsUserAllowNotificationInOnboarding"), 1);
  Play(3);
  EXPECT_EQ(Scenes::Current().ActiveName(), "Onboarding") << "behind the system's question";
  Device::Current().AnswerAlert(Device::Current().Alerts().at(0).id, -1);
  Play(3);
  EXPECT_EQ(Scenes::Current().ActiveName(), "ModeMenu");
  EXPECT_EQ(Events("onboarding-pass"), 1);
}

TEST_F(OnboardingTests, SkippingStoresNothing) {
  Open();
  Tap(*Page<WelcomePageView>().getStartedButton);
  Tap(*Page<YearsPageView>().buttonSkip);
  Tap(*Page<TopicsPageView>().buttonSkip);
  Tap(*Page<NotificationPageView>().buttonSkip);
  Play(3);
  EXPECT_EQ(Scenes::Current().ActiveName(), "ModeMenu");
  for (const char* key : {"GameDifficulty", "menu-order-data", "IsUserAllowNotificationInOnboarding"})
    EXPECT_FALSE(Preferences::Current().Has(key)) << key;
  EXPECT_EQ(Toolkit::NotificationController::Instance(), nullptr);
  Device::Current().AnswerNotifications(true);
  EXPECT_NE(Toolkit::NotificationController::Instance(), nullptr) << "parents may allow them later";
}

TEST_F(OnboardingTests, AsksForNoPermissionThatIsThere) {
  Device::Current().SetNotificationPermission(Permission::Allowed);
  ExpectMenuAfterTopics();
}

TEST_F(OnboardingTests, OffersNoRemindersThatCannotCome) {
  struct DeviceWithoutReminders : Device {
    bool CanNotify() const override { return false; }
  };
  Device::Use(std::make_shared<DeviceWithoutReminders>());
  ExpectMenuAfterTopics();
}

TEST_F(OnboardingTests, ReminderIntervalsAreFourNumbersOrNothing) {
  using Timer = Toolkit::NotificationController::TimerStruct;
  const Timer before{9, 9, 9, 9};
  const std::pair<const char*, Timer> cases[] = {{"3.0.0.0", {3, 0, 0, 0}},
                                                 {"1.2.3.4", {1, 2, 3, 4}},
                                                 {"1.2.3", before},
                                                 {"1.x.3.4", before},
                                                 {"", before}};
  for (const auto& [text, expected] : cases) {
    Timer timer = before;
    ReadInterval(text, "firstNotificationInterval", timer);
    EXPECT_EQ(timer, expected) << text;
  }
}

}  // namespace
}  // namespace App::Onboarding
