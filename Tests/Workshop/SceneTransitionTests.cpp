#include "Async/Waits.h"
#include "Engine/UI/Screenful.h"
#include "Workshop/Transitions/SceneTransition.h"

namespace Workshop {
namespace {

using namespace Engine;

class SceneTransitionTest : public UI::UITest {
 protected:
  SceneTransitionTest() {
    for (const char* name : {"Menu", "Parents"}) Scenes::Current().Define(name, [](SceneObject&) {});
    Scenes::Current().Define("Broken", [](SceneObject&) { throw Failure("broken"); });
    Scenes::Current().Load("Menu").Forget();
    Step();
    transition_ = SceneTransition::_instance();
    Step();
  }
  UI::Image& Cover() const { return transition_->Object().FindChild("Image")->Get<UI::Image>(); }
  static std::string Active() { return Scenes::Current().ActiveName(); }
  void ExpectUncovered() const {
    EXPECT_FALSE(Cover().isTouchable);
    EXPECT_EQ(Cover().GetColor().a, 0);
  }

  Ref<SceneTransition> transition_;
};

TEST_F(SceneTransitionTest, ChangesTheSceneBehindItsCover) {
  const Task<> change = transition_->LoadSceneAsyncWithTransition("Parents");
  Step(20);
  EXPECT_EQ(Active(), "Menu");
  EXPECT_EQ(PixelAt({5, 5}), 0xFFFFFFu);
  EXPECT_TRUE(Cover().isTouchable);
  Step(15);
  EXPECT_EQ(Active(), "Parents");
  EXPECT_TRUE(Cover().isTouchable);
  Step(40);
  EXPECT_EQ(change.Outcome(), Outcome::Done);
  EXPECT_EQ(transition_->previousSceneName, "Menu");
  ExpectUncovered();
}

TEST_F(SceneTransitionTest, AScenesGuestComesAndGoesBehindTheCover) {
  Scenes::Current().Define("Guest", [](SceneObject& scene) { scene.AddChild("Hat"); });
  int told = 0;
  const Delegate<> tell(*transition_, [&told] { ++told; });
  transition_->LoadAdditiveSceneAsyncWithTransition("Guest", 1, {}, tell).Forget();
  Step(75);
  EXPECT_TRUE(Scenes::Current().Find("Hat"));
  EXPECT_EQ(Active(), "Menu");
  transition_->UnloadAdditiveSceneAsyncWithTransition("Guest", 1, {}, tell).Forget();
  Step(75);
  EXPECT_FALSE(Scenes::Current().Find("Hat"));
  EXPECT_EQ(told, 2);
  ExpectUncovered();
}

TEST_F(SceneTransitionTest, ATransparentCoverOnlyTakesTheTouches) {
  transition_->LoadSceneWithTransition("Parents", true);
  Step(29);
  EXPECT_EQ(Cover().GetColor().a, 0);
  EXPECT_TRUE(Cover().isTouchable);
  Step(40);
  EXPECT_EQ(Active(), "Parents");
  ExpectUncovered();
}

TEST_F(SceneTransitionTest, StaysCoveredBetweenItsTwoCalls) {
  bool hasEnded = false;
  transition_->LoadSceneAsyncTransitionIn("Parents", 1, false, [&] { hasEnded = true; }).Forget();
  Step(100);
  EXPECT_TRUE(hasEnded);
  EXPECT_EQ(Cover().GetColor().a, 1);
  EXPECT_TRUE(Cover().isTouchable);
  transition_->TransitionOut().Forget();
  Step(65);
  ExpectUncovered();
}

TEST_F(SceneTransitionTest, NoCoverStaysAfterAFailureOrACancel) {
  const Task<> broken = transition_->LoadSceneAsyncWithTransition("Broken");
  Step(70);
  EXPECT_THROW(broken.Result(), Failure);
  ExpectUncovered();

  CancellationSource source;
  int runs = 0;
  transition_->AddPreLoadTaskOperation([&] { return ++runs, Finished(); });
  const Task<> cancelled = transition_->LoadSceneWithOperationsAsync("Parents", source.Token());
  Step(10);
  source.Cancel();
  Step();
  EXPECT_EQ(cancelled.Outcome(), Outcome::Cancelled);
  ExpectUncovered();
  transition_->LoadSceneWithOperationsAsync("Parents").Forget();
  Step(80);
  EXPECT_EQ(Active(), "Parents");
  EXPECT_EQ(runs, 0);
}

TEST_F(SceneTransitionTest, WorkAroundTheLoadIsWaitedFor) {
  std::string order;
  const auto note = [&](char name) {
    return [&order, name] {
      return Start([&order, name]() -> Task<> {
        co_await Delay(0.2);
        order += name + Active() + " ";
      });
    };
  };
  transition_->AddPreLoadTaskOperation(note('1'));
  transition_->AddPostLoadTaskOperation(note('2'));
  transition_->LoadSceneWithOperationsAsync("Parents").Forget();
  Step(120);
  EXPECT_EQ(order, "1Menu 2Parents ");
  ExpectUncovered();
}

}  // namespace
}  // namespace Workshop
