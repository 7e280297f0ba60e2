#include "Device/Device.h"
#include "Engine/UI/Screenful.h"
#include "Toolkit/Alerts/AlertKitUIAdapter.h"

namespace Toolkit {
namespace {

using namespace Engine;
using testing::ElementsAre;

class AlertTest : public UI::UITest {
 protected:
  std::function<void()> Note(std::string text) {
    return [this, text] { said_.push_back(text); };
  }
  Alert NotingAlert(const std::string& name) {
    Alert alert(name, std::nullopt);
    alert.SetPositiveButton("wrong", Note("wrong")).SetPositiveButton("yes", Note(name + " yes"));
    alert.SetNegativeButton("no", nullptr);
    return alert.SetOnDismiss(Note(name + " dismissed")).SetOnCancel(Note(name + " cancelled"));
  }
  static std::string Shown() {
    const auto& alerts = Device::Current().Alerts();
    return alerts.size() == 1 ? alerts[0].request.title : std::to_string(alerts.size()) + " alerts";
  }

  std::vector<std::string> said_;
};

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

TEST_F(AlertTest, TheAppCanShowThemItself) {
  AlertKitUIAdapter& adapter = AlertKitUIAdapter::AddTo(canvas_->Object());
  adapter.ShowAllAlerts();
  Alert first = NotingAlert("Do you want to skip the introduction?");
  first.Message = "You can't come back to it.";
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
  EXPECT_THAT(said_, ElementsAre(*first.Title + " yes", *first.Title + " dismissed", "two dismissed"));

  NotingAlert("three").Show();
  NotingAlert("four").Show();
  adapter.Object().Destroy();
  Step();
  EXPECT_EQ(said_.back(), "three dismissed");
  EXPECT_EQ(Shown(), "four");
}

}  // namespace
}  // namespace Toolkit
