#include <gtest/gtest.h>

#include <string>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Device/Address.h"
#include "Device/Device.h"

namespace Engine {
namespace {

TEST(Device, OpensOnlyWebMailAndStoreAddresses) {
  const struct {
    const char* address;
    bool isSafe;
  } cases[] = {
      {"https://example.com/a?b=c", true}, {"HTTP://example.com", true},
      {"market://details?id=x", true},     {"mailto:a@example.com", true},
      {"file:///etc/passwd", false},       {"--help", false},
      {"javascript:alert(1)", false},      {"https://a b", false},
      {"https://a\n--x", false},           {"", false},
  };
  for (const auto& test : cases) EXPECT_EQ(IsSafeAddress(test.address), test.isSafe) << test.address;
}

TEST(Device, AnAlertEndsOnceAndItsAnswerMayShowTheNext) {
  const Engine::Run run;
  Device& device = Device::Current();
  std::string said;
  const int first = device.ShowAlert({.title = "one",
                                      .buttons = {{-1, "yes"}},
                                      .onAnswer =
                                          [&](int button) {
                                            said += std::to_string(button);
                                            device.ShowAlert({.title = "two"});
                                          },
                                      .onCancel = [&] { said += "cancelled"; },
                                      .onDismiss = [&] { said += " dismissed"; }});
  device.AnswerAlert(first, -1);
  device.CancelAlert(first);
  EXPECT_EQ(said, "-1 dismissed");
  ASSERT_EQ(device.Alerts().size(), 1u);
  EXPECT_EQ(device.Alerts()[0].request.title, "two");
}

TEST(Device, NothingComesAboveTheQuestionForNotifications) {
  const Engine::Run run;
  Device& device = Device::Current();
  device.RequestNotificationPermission();
  device.RequestNotificationPermission();
  const int later = device.ShowAlert({.title = "later"});
  ASSERT_EQ(device.Alerts().size(), 2u);
  device.AnswerAlert(device.Alerts().back().id, -1);
  EXPECT_EQ(device.NotificationPermission(), Permission::Allowed);
  EXPECT_EQ(device.Alerts().back().id, later);
}

}  // namespace
}  // namespace Engine
