#include "Toolkit/Alerts/AlertTest.h"
#include "Workshop/Overlays/AlertKitUIAdapter.h"

namespace Workshop {
namespace {

using testing::ElementsAre;
using Toolkit::Alert, Toolkit::AlertTest;

TEST_F(AlertTest, TheAppCanShowThemItself) {
  AlertKitUIAdapter& adapter = AlertKitUIAdapter::AddTo(canvas_->Object());
  adapter.ShowAllAlerts();
  Alert first = NotingAlert("Do you want to skip the introduction?");
  first.message = "You can't come back to it.";
  first.Show();
  NotingAlert("two").Show();
  Step(2);
  Keep("Alert");
  EXPECT_FALSE(adapter.neutralButton->Object().IsActive());
  Tap(*adapter.positiveButton);
  EXPECT_EQ(adapter.titleText->Text(), "two");
  EXPECT_FALSE(adapter.messageText->Object().IsActive());
  Tap({5, 5});
  EXPECT_FALSE(adapter.Object().IsActive());
  EXPECT_THAT(said_, ElementsAre(*first.title + " yes", *first.title + " dismissed", "two dismissed"));

  NotingAlert("three").Show();
  NotingAlert("four").Show();
  adapter.Object().Destroy();
  Step();
  EXPECT_EQ(said_.back(), "three dismissed");
  EXPECT_EQ(Shown(), "four");
}

}  // namespace
}  // namespace Workshop
