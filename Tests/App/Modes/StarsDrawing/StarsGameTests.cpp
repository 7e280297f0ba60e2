#include <gtest/gtest.h>

#include <numeric>

#include "App/Modes/StarsDrawing/Game/Flow/GameplayFlowService.h"
#include "Scene/Scenes.h"
#include "Storage/Files.h"
#include "Storage/Folders.h"
#include "Support/PlayStars.h"
#include "Support/Player.h"

namespace App::StarsDrawing {
namespace {

class StarsGameTest : public testing::Test {
 protected:
  StarsGameTest() { Open(); }

  void Open() {
    player_.WaitForObject("stars-space-1/Medal", 20);
    player_.Wait(1);
    player_.Tap("stars-space-1/Medal");
    player_.WaitForScene("Game", 20);
    player_.Wait(2.6);
  }
  static double BrightnessOf(const Path& png) {
    const Bytes bytes = DecodeImage(Files::Read(png)).bytes;
    return std::accumulate(bytes.begin(), bytes.end(), 0.0) / double(bytes.size());
  }

  // Seconds from lifting the finger until the rest is filled in.
  double WaitAfterTracing(float share) {
    const auto& flow = *Scenes::Current().FindComponent<GameplayFlowService>();
    player_.Press({640, 420});
    for (const auto& line : flow.lines->Object().Children()) {
      const Spline& way = line->GetComponentsInChildren<SplineRenderer>().front()->spline;
      for (int i = 0; i < way.Count() && flow.lines->GetFillAmount() < share; ++i)
        flow.input->OnMoves({Camera::Main()->ToScreen(way[i].position)});
    }
    player_.Release();
    const double lifted = Time::Now();
    while (!flow.transition->IsTransitionInProgress() && Time::Now() < lifted + 5) player_.Wait(0.05);
    return Time::Now() - lifted;
  }

  Play::Player player_{{.app = {.firstScene = "StarsDrawingMenu"}}};
};

TEST_F(StarsGameTest, WaitsForTheFingerOnlyWhileSomethingIsLeftToTrace) {
  EXPECT_NEAR(WaitAfterTracing(0.75f), 1.75, 0.15);
  player_.Wait(2.5);
  EXPECT_NEAR(WaitAfterTracing(1), 0.8, 0.15);
}

TEST_F(StarsGameTest, AnIconThatIsMadeAgainShinesAsTheFirstOne) {
  Play::TraceStars(player_, 100);
  player_.WaitForObject("Clear", 20);
  player_.Back();
  player_.WaitForScene("StarsDrawingMenu", 20);
  const Path icon = Folders::Current().Saves(GameKey, "stars-space-1") / "icon.png";
  const double first = BrightnessOf(icon);
  Files::Delete(icon);
  Open();
  EXPECT_NEAR(BrightnessOf(icon), first, 0.03 * first);
}

}  // namespace
}  // namespace App::StarsDrawing
