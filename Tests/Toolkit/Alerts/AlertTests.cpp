#include "Toolkit/Alerts/AlertTest.h"

namespace Toolkit {
namespace {

using testing::ElementsAre;

TEST_F(AlertTest, OneIsShownAfterTheOther) {
  Device& device = Device::Current();
  NotingAlert("one").Show();
  NotingAlert("two").SetOnDismiss([this] { said_.push_back("two dismissed under " + Shown()); }).Show();
  NotingAlert("three").Show();
  EXPECT_EQ(Shown(), "one");
  device.CancelAlert(device.Alerts()[0].id);
  EXPECT_EQ(Shown(), "two");
  device.AnswerAlert(device.Alerts()[0].id, -1);
  EXPECT_EQ(Shown(), "three");
  device.AnswerAlert(device.Alerts()[0].id, -3);
  EXPECT_EQ(Shown(), "0 alerts");
  EXPECT_THAT(said_, ElementsAre("one cancelled", "one dismissed", "two yes", "two dismissed under three",
                                 "three dismissed"));
}

}  // namespace
}  // namespace Toolkit
