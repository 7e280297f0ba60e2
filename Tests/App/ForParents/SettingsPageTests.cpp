#include "App/ForParents/ForParentsSettings.h"
#include "App/ForParents/Layout/Pairs.h"
#include "App/ForParents/Pages/Pages.h"
#include "App/ForParents/Widgets/StateButton.h"
#include "Device/Device.h"
#include "Engine/UI/Screenful.h"
#include "Storage/Folders.h"
#include "Support/TempFolder.h"

namespace App::ForParents {
namespace {

class SettingsPageTest : public UI::UITest {
 protected:
  // Returns the page's rows.
  SceneObject& Open() {
    Folders::Current().Use(folder_ / "data", folder_ / "cache");
    Scope::Builder services;
    services.RegisterInstance(settings_);
    Scenes::Current().SetAppScope(services.Build());
    SceneObject& screen = canvas_->Object().AddChild("Screen", [](SceneObject& object) {
      UI::RectOf(object).Anchors({0, 0}, {1, 1}).Offsets({}, {});
      UI::ScrollRect& pages = UI::AddScroll(object, "Pages").Vertical().Stretch();
      pages.Show(AddSettingsPage(pages).Widths(UI::ChildSize::Stretch).Heights(UI::ChildSize::Natural));
    });
    Step(2);
    return screen.GetComponentsInChildren<Pairs>().front()->Object();
  }

  TempFolder folder_;
  ForParentsSettings settings_;
};

TEST_F(SettingsPageTest, SwitchesNotificationsWhereTheSystemHasNoScreenForThem) {
  Device& device = Device::Current();
  device.facts.hasNotificationScreen = false;
  device.AnswerNotifications(true);
  SceneObject& row = *Open().FindChild("NotificationsRow");
  const auto& control = row.FindChild("Notifications")->Get<StateButton>();
  EXPECT_FALSE(control.IsPressedState()) << "it is on";
  Tap(row.FindChild("Label")->Get<UI::Label>());
  EXPECT_TRUE(control.IsPressedState());
  EXPECT_EQ(device.NotificationPermission(), Permission::Denied);
}

TEST_F(SettingsPageTest, LeadsToTheSystemsNotificationsElsewhere) {
  Tap(Open().FindChild("Notifications")->Get<UI::Image>());
  EXPECT_EQ(Device::Current().startedActivities.size(), 1u);
}

}  // namespace
}  // namespace App::ForParents
