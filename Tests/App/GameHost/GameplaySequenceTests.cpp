#include <gmock/gmock.h>

#include "App/Game/TransitionView.h"
#include "App/GameHost/DebugComponents.h"
#include "App/GameHost/GameplaySequenceBase.h"
#include "App/Modes/PageDrawing/Screen/ClearButton.h"
#include "Async/FrameLoop.h"
#include "Graphics/Screen.h"
#include "Graphics/Window.h"

namespace App::Game {
namespace {

class TestSequence : public GameHost::GameplaySequenceBase {
 public:
  bool decidesItself = false;
  bool WithLogicalConclusion() const override { return decidesItself; }
  void SetServices(IUserInputControl&) override {}
  Task<> AppearAsync(CancellationToken) override { return Finished(); }
  Task<> HandleGameLoopAsync(CancellationToken) override { return Finished(); }
  void Dispose() override {}
};

struct Tracker : Analytics::IGameplayAnalyticsTracker {
  int completed = 0;
  void SendGameCompleted(const Parameters&) override { ++completed; }
};

// What is played, in seconds between starts, and how many completions are told of.
struct Case {
  bool decidesItself;
  std::vector<double> played;
  int completed;
};

TEST(GameplaySequenceTest, TellsOfACompletedGameOnce) {
  const std::vector<Case> cases{
      {false, {10.5}, 1}, {false, {9.5}, 0}, {false, {6, 6}, 0}, {false, {6, 10.5}, 1}, {true, {20}, 0}};
  for (const Case& game : cases) {
    const Engine::Run run;
    WindowSettings::Current().headless = true;
    const Sounds::MusicSettings musicSettings;
    const Sounds::AudioSettings audioSettings;
    const auto music = MakeTracked<Sounds::MusicService>(musicSettings, audioSettings);
    Tracker tracker;
    auto& sequence = Scenes::Current().Persistent().AddChild("Game").AddComponent<TestSequence>();
    sequence.decidesItself = game.decidesItself;
    sequence.SetBaseServices(*music, tracker);
    for (const double seconds : game.played) {
      sequence.InitializeAsync({}).Forget();
      for (double gone = 0; gone < seconds; gone += 0.25) FrameLoop::Current().Step(0.25);
    }
    sequence.ReturnToMenu();
    sequence.ReturnToMenu();
    EXPECT_EQ(tracker.completed, game.completed) << testing::PrintToString(game.played);
  }
}

struct BinTest : testing::Test {
  BinTest() {
    WindowSettings::Current().headless = true;
    Screen::Current().Set(1920, 1080);
    Scope::Builder services;
    services.Register<GameStateService>();
    services.Register<Sounds::CommonSounds>();
    Scenes::Current().SetAppScope(services.Build());
    states = Scenes::Current().AppScope()->Resolve<GameStateService>();
    states->Initialize(StateNodeData::Get(false, false));
    states->MoveNext();
    Scenes::Current().Persistent().AddChild("Screen", [this](SceneObject& screen) {
      UI::Image& image = UI::AddImage(screen, "Bin").At(0, 0);
      UI::MakeButton(image);
      bin = image.Object().AddComponent<PageDrawing::ClearButton>();
      bin->ClearRectTransform = image;
      bin->ClearTraceRectTransform = UI::AddGroup(screen, "Track");
      bin->whiteLayer = UI::AddImage(screen, "White").Untouchable();
    });
    Wait(0.1);
  }
  static void Wait(double seconds) {
    for (double gone = 0; gone < seconds; gone += 0.05) FrameLoop::Current().Step(0.05);
  }
  void PullTo(float height) const {
    PointerEvent finger;
    finger.rawPressObject = bin->Object();
    bin->OnPointerDown(finger);
    finger.position.y = height;
    bin->OnDrag(finger);
    bin->OnPointerUp(finger);
    Wait(1.5);
  }

  Engine::Run run;
  Ref<PageDrawing::ClearButton> bin;
  Ref<GameStateService> states;
};

TEST_F(BinTest, ClearsOnlyWhenItIsPulledUp) {
  PullTo(499);
  EXPECT_EQ(states->CurrentState(), State::Coloring);
  EXPECT_EQ(bin->ClearRectTransform->Box().AnchoredPosition(), Vec2());
  PullTo(501);
  EXPECT_EQ(states->CurrentState(), State::Drawing);
}

}  // namespace
}  // namespace App::Game
