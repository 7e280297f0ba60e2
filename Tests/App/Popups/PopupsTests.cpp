#include "App/Popups/ExitPopupController.h"
#include "App/Popups/PopupsShowingService.h"
#include "Device/Device.h"
#include "Engine/UI/Screenful.h"
#include "Support/PlayedSounds.h"

namespace App::Popups {
namespace {

using testing::ElementsAre;

class ExitPopupTest : public UI::UITest {
 protected:
  ExitPopupTest() {
    DefineExitPopup();
    Scope::Builder services;
    services.Register<BackButton::BackButtonService>();
    services.Register<Sounds::CommonSounds>();
    services.Register<ExitPopupConfiguration>();
    services.Register<ExitPopupController>();
    SceneObject& context = Scenes::Current().Persistent().AddChild("Context", [this](SceneObject& object) {
      object.AddComponent<PopupCanvasProvider>().canvas = *canvas_;
    });
    services.RegisterInstance(context.Get<PopupCanvasProvider>()).As<IPopupCanvasProvider>();
    Scenes::Current().SetAppScope(services.Build());
    controller_ = Scenes::Current().AppScope()->Resolve<ExitPopupController>();
  }
  Task<bool> Ask() {
    const Task<bool> answer = controller_->ShowDialogueWindowAsync(game_.Token());
    Step(35);
    return answer;
  }
  QuestionWindow* View() { return Scenes::Current().FindComponent<QuestionWindow>(); }
  void Press(const std::string& name) {
    Tap(View()->window->Object().FindChild("Panel")->FindChild(name)->Get<UI::Button>());
  }

  CancellationSource game_;
  Ref<ExitPopupController> controller_;
};

TEST_F(ExitPopupTest, AnswersTheGame) {
  const auto& sounds = Play::PlayedSounds();
  const std::vector<std::pair<std::function<void()>, bool>> answers{
      {[&] { Press("Accept"); }, true},
      {[&] { Press("Decline"); }, false},
      {[&] { Press("Close"); }, false},
      {[&] { Tap({20, 20}); }, false},
      {[&] { Input::Current().KeyDown(Key::Back), Step(2), Input::Current().KeyUp(Key::Back); }, false},
  };
  for (const auto& [press, expected] : answers) {
    const Task<bool> answer = Ask();
    Keep("ExitPopup");
    press();
    Step(35);
    ASSERT_TRUE(answer.IsFinished());
    EXPECT_EQ(answer.Result(), expected);
    EXPECT_EQ(View(), nullptr) << "it is hidden";
  }
  EXPECT_EQ(std::ranges::count(sounds, "ChooseTap", &Play::PlayedSound::clip), std::ssize(answers));
}

TEST_F(ExitPopupTest, StaysWhenItsButtonWasTappedTwice) {
  const Task<bool> answer = controller_->ShowDialogueWindowAsync(game_.Token());
  Step(5);
  Tap({20, 20});
  Step(70);
  EXPECT_FALSE(answer.IsFinished());
}

TEST_F(ExitPopupTest, TheAnswersPlaceRestsForAMomentAfterIt) {
  int heard = 0;
  UI::Canvas& page = UI::AddCanvas(Scenes::Current().Persistent(), "Page", -1);
  UI::Button& behind = UI::AddButton(page, "Behind").Stretch();
  behind.clicked.Add(behind, [&heard] { ++heard; });
  Ask().Forget();
  const Vec2 answer =
      PlaceOf(View()->window->Object().FindChild("Panel")->FindChild("Decline")->Get<UI::Button>());
  for (int taps = 0; taps < 10; ++taps) Tap(answer), Step(13);  // a quarter of a second each
  EXPECT_EQ(heard, 0);
  Tap({20, 20});
  EXPECT_EQ(heard, 1) << "beside it";
  Step(32);
  Tap(answer);
  EXPECT_EQ(heard, 2);

  Ask().Forget();
  Tap(answer);
  Step(35);
  Swipe(answer, answer + Vec2{30, 0}, 5);
  Tap(answer);
  EXPECT_EQ(heard, 3) << "who paints isn't drumming";
}

TEST_F(ExitPopupTest, TakenAwayItMeansNoUnlessItWasAnswered) {
  for (const bool isAccepted : {false, true}) {
    const Task<bool> answer = Ask();
    if (isAccepted) Press("Accept");
    controller_->TakeAway();
    Step(35);
    ASSERT_TRUE(answer.IsFinished());
    EXPECT_EQ(answer.Result(), isAccepted);
  }
}

TEST_F(ExitPopupTest, ASecondOneAndOneThatCannotBeShownMeanNo) {
  Ask().Forget();
  EXPECT_FALSE(Ask().Result());
  Press("Decline");
  Step(35);
  Scenes::Current().AppScope()->Resolve<ExitPopupConfiguration>().templateReference = "Missing";
  EXPECT_FALSE(Ask().Result());
}

TEST_F(ExitPopupTest, LeavesNothingBehindWhenTheGameEnds) {
  const Task<bool> answer = Ask();
  game_.Cancel();
  Step(2);
  EXPECT_EQ(answer.Outcome(), Outcome::Cancelled);
  EXPECT_EQ(View(), nullptr);
  game_ = {};
  const Task<bool> next = Ask();
  View()->Object().Destroy();
  Step(2);
  EXPECT_EQ(next.Outcome(), Outcome::Cancelled);
}

class ErrorPopupTest : public testing::Test {
 protected:
  static std::vector<std::string> Reported() {
    std::vector<std::string> errors;
    for (const StatisticsEvent& event : Device::Current().statistics)
      if (event.name == "error") errors.push_back(std::get<std::string>(event.parameters.at(0).second));
    return errors;
  }
  Engine::Run run_;
  Analytics::AnalyticsSender sender_;
  PopupsShowingService popups_{sender_};
};

TEST_F(ErrorPopupTest, OneIsOpenAtATime) {
  Device& device = Device::Current();
  const Task<bool> first = popups_.ShowAsync(PopupType::NoConnection, {});
  const Task<bool> joined = popups_.ShowAsync(PopupType::NoMemory, {});
  ASSERT_EQ(device.Alerts().size(), 1u);
  device.AnswerAlert(device.Alerts()[0].id, -2);
  FrameLoop::Current().Step(0.1);
  EXPECT_FALSE(first.Result());
  EXPECT_FALSE(joined.Result());
  const Task<bool> next = popups_.ShowAsync(PopupType(3), {});
  ASSERT_EQ(device.Alerts().size(), 1u);
  device.CancelAlert(device.Alerts()[0].id);
  FrameLoop::Current().Step(0.1);
  EXPECT_TRUE(next.Result());
  EXPECT_THAT(Reported(), ElementsAre("NoConnection", "NoMemory", "3"));
}

}  // namespace
}  // namespace App::Popups
