#include <gtest/gtest.h>

#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Support/TempFolder.h"
#include "Toolkit/Native/MyNativeBindings.h"

namespace Toolkit {
namespace {

using namespace Engine;

TEST(MyNativeBindings, ReadsTheBuildNumberHoweverItIsWritten) {
  const Engine::Run run;
  const TempFolder content;
  Content::SetRoot(content.Path());
  const Path file = content / "Settings/android-runtime-config.json";
  Files::WriteText(file, R"({"appVersionCode": 57})");
  EXPECT_EQ(MyNativeBindings::GetBuildNumber(), "57");
  Files::WriteText(file, R"({"appVersionCode": "58"})");
  EXPECT_EQ(MyNativeBindings::GetBuildNumber(), "58");
  Files::WriteText(file, "{}");
  EXPECT_THROW(MyNativeBindings::GetBuildNumber(), Failure);
}

TEST(MyNativeBindings, OpensTheNotificationSettingsThatTheSystemHas) {
  const Engine::Run run;
  Device& device = Device::Current();
  device.facts.appIdentifier = "an.app";
  device.facts.apiLevel = 26;
  MyNativeBindings::OpenNotificationIntent();
  device.facts.apiLevel = 25;
  MyNativeBindings::OpenNotificationIntent();
  ASSERT_EQ(device.startedActivities.size(), 2u);
  const Intent& screen = device.startedActivities[0];
  EXPECT_EQ(screen.action, "android.settings.APP_NOTIFICATION_SETTINGS");
  EXPECT_EQ(screen.extras.at("android.provider.extra.APP_PACKAGE"), "an.app");
  EXPECT_EQ(screen.address + screen.category, "");
  const Intent& details = device.startedActivities[1];
  EXPECT_EQ(details.address, "package:an.app");
  EXPECT_EQ(details.flags, 268435456);
}

}  // namespace
}  // namespace Toolkit
