#include <gmock/gmock.h>

#include "App/SceneTransition/LoadingScreens.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "Async/Background.h"
#include "Async/FrameLoop.h"
#include "Async/Waits.h"
#include "Graphics/ArrivingTextures.h"
#include "Graphics/Window.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"
#include "Storage/Png.h"
#include "UI/UI.h"

namespace App::SceneTransition {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

std::vector<std::string> log;

// Takes one frame to come and to go.
struct TestScreen : LoadingScreen {
  Task<> Show() override {
    co_await NextFrame();
    log.emplace_back("shown");
  }
  Task<> Hide() override {
    log.emplace_back("hides");
    co_await NextFrame();
  }
};

Task<> Work(std::string name, int frames) {
  for (int i = 0; i < frames; ++i) co_await NextFrame();
  log.push_back(name);
}

Task<> Fail(std::string why) {
  co_await NextFrame();
  throw Failure(why);
}

class SceneTransitionTest : public testing::Test {
 protected:
  SceneTransitionTest() {
    log.clear();
    WindowSettings::Current().headless = true;
    Templates::Current().Define("Screen", [](SceneObject& screen) { screen.AddComponent<TestScreen>(); });
    settings_.defaultLoadingScreenConfig = &config_;
    settings_.homeScene = "Home";
    settings_.reportFailure = [this] { return MendHome(); };
    for (const char* name : {"Old", "New", "Home"})
      scenes_.Define(name, [name](SceneObject&) { log.emplace_back(name); });
    scenes_.Define("Broken", [](SceneObject&) { throw Failure("broken scene"); });
    scenes_.Load("Old").Forget();
    Step();
    log.clear();

    scenes_.Persistent().AddChild("Blocker", [this](SceneObject& object) {
      image_ = object.AddComponent<UI::Image>().Untouchable();
      object.AddComponent<Toolkit::RaycastBlocker>().image = *image_;
    });
    auto& blocker = image_->Object().Get<Toolkit::RaycastBlocker>();
    Scope::Builder builder;
    RegisterSceneTransitionService(builder, settings_, blocker, scenes_.Persistent());
    scope_ = builder.Build();
    service_ = scope_->Resolve<SceneTransitionService>();
  }

  static void Step(int frames = 1) {
    for (int i = 0; i < frames; ++i) FrameLoop::Current().Step(0.02);
  }
  std::string ResultOf(const Task<bool>& load) {
    Step(12);
    EXPECT_FALSE(service_->IsLoadingScreenActive());
    EXPECT_FALSE(image_->isTouchable);
    try {
      return load.Result() ? "done" : "refused";
    } catch (const Failure& failure) {
      return failure.what();
    }
  }
  Task<> MendHome() {
    log.emplace_back("reported");
    scenes_.Define("Home", [](SceneObject&) { log.emplace_back("Home"); });
    return Finished();
  }

  Engine::Run run_;
  Scenes& scenes_ = Scenes::Current();
  LoadingScreenConfig config_{"Screen"};
  ProjectSceneTransitionSettings settings_;
  Ref<UI::Image> image_;
  std::shared_ptr<Scope> scope_;
  Ref<SceneTransitionService> service_;
};

TEST_F(SceneTransitionTest, AChangeHasItsOrderAndRefusesAnother) {
  service_->AddPostLoadTask(Start([this]() -> Task<> {
    co_await Work("after", 5);
    service_->AddPostLoadTask(Work("last", 2));
  }));
  const Task<bool> load = service_->LoadScene("New", nullptr, [] { return Work("before", 1); });
  EXPECT_TRUE(service_->IsLoadingScreenActive());
  EXPECT_TRUE(image_->isTouchable);
  const Task<bool> second = service_->LoadScene("Home");
  EXPECT_FALSE(second.Result());
  EXPECT_EQ(ResultOf(load), "done");
  EXPECT_THAT(log, ElementsAre("shown", "before", "New", "after", "last", "hides"));
}

TEST_F(SceneTransitionTest, OtherWorkLeavesTheQueueForTheNextChange) {
  service_->AddPostLoadTask(Fail("no background"));
  EXPECT_EQ(ResultOf(service_->ShowLoadingScreen([] { log.emplace_back("work"); })), "done");
  EXPECT_EQ(ResultOf(service_->LoadScene("New")), "no background");
  EXPECT_EQ(scenes_.ActiveName(), "New");
  EXPECT_EQ(ResultOf(service_->LoadScene("Old")), "done");
}

TEST_F(SceneTransitionTest, WhatWasCancelledFailsNothing) {
  CancellationSource gone;
  service_->AddPostLoadTask(Start([token = gone.Token()]() -> Task<> { co_await Delay(100, token); }));
  gone.Cancel();
  EXPECT_EQ(ResultOf(service_->LoadScene("New")), "done");
}

TEST_F(SceneTransitionTest, AFailureNeverLeavesADeadScreen) {
  EXPECT_EQ(ResultOf(service_->LoadScene("New", nullptr, [] { return Fail("no room"); })), "no room");
  EXPECT_EQ(scenes_.ActiveName(), "Old");
  EXPECT_EQ(ResultOf(service_->LoadScene("Missing")), "there is no scene \"Missing\"");
  EXPECT_EQ(scenes_.ActiveName(), "Old");
  EXPECT_EQ(ResultOf(service_->LoadScene("Broken")), "broken scene");
  EXPECT_EQ(scenes_.ActiveName(), "Home");

  scenes_.Define("Home", [](SceneObject&) { throw Failure("broken too"); });
  log.clear();
  EXPECT_EQ(ResultOf(service_->LoadScene("Broken")), "broken scene");
  EXPECT_THAT(log, ElementsAre("shown", "reported", "Home", "hides"));
}

TEST_F(SceneTransitionTest, PicturesInSightAreThereBeforeTheCurtainGoes) {
  const auto picture =
      ArrivingTextures::Make(PictureFile::Open(EncodePng(Image(2000, 2000)), "picture"), "picture");
  DrawData drawn;
  drawn.batches.emplace_back().texture = *picture;
  const Task<bool> load = service_->LoadScene("New");
  ArrivingTextures::Current().Want(drawn);
  while (!load.IsFinished()) Step();
  EXPECT_TRUE(picture->HasArrived());
}

TEST_F(SceneTransitionTest, OnlyWhoHasToWaitSeesTheCurtainsPicture) {
  DefineLoadingScreens();
  auto& curtain =
      Templates::Current().Instantiate("FadeLoadingScreen", scenes_.Persistent()).Get<FadeLoadingScreen>();
  const auto play = [](double seconds) {
    for (double gone = 0; gone < seconds; gone += 0.05) {
      FrameLoop::Current().Step(0.05);
      Background::Current().Finish();
    }
  };
  const auto isPictureSeen = [&] {
    return curtain.picture->GetSprite() && curtain.picture->GetColor().a > 0;
  };
  for (const bool hasToWait : {false, true}) {
    curtain.Show().Forget();
    play(hasToWait ? 2 : 0.5);
    EXPECT_EQ(isPictureSeen(), hasToWait);
    curtain.Hide().Forget();
    play(2);
    EXPECT_FALSE(isPictureSeen());
    EXPECT_FALSE(curtain.image->Object().IsActive());
  }
}

}  // namespace
}  // namespace App::SceneTransition
