#include <gtest/gtest.h>

#include "Support/Player.h"

namespace App::FreeDrawing {
namespace {

using namespace Engine;

class BucketTest : public testing::Test {
 protected:
  BucketTest() {
    player_.WaitForObject("AddCanvas", 20);
    player_.Wait(1);
    player_.Tap("AddCanvas");
    player_.WaitForScene("Game", 20);
    player_.Wait(2.5);
  }

  void Take(const std::string& tool) {
    player_.Tap("InstrumentButton");
    player_.Wait(0.5);
    player_.Tap("Instruments/" + tool);
    player_.Wait(0.5);
  }
  void FillAt(Vec2 place) {
    Take("Fill");
    player_.Tap(place);
    player_.Wait(1.5);
  }

  Play::Player player_{{.app = {.firstScene = "FreeDrawingMenu"}}};
};

TEST_F(BucketTest, FillsWhatTheLinesCloseOff) {
  constexpr Vec2 corners[] = {{450, 250}, {850, 250}, {850, 550}, {450, 550}, {450, 250}};
  for (int i = 0; i < 4; ++i) player_.Drag(corners[i], corners[i + 1], 0.3);
  constexpr Vec2 inside{650, 400}, outside{350, 400};
  const Color paper = player_.ColorAt(outside);
  EXPECT_EQ(player_.ColorAt(inside), paper);
  FillAt(inside);
  player_.Shot("Bucket.png");
  EXPECT_NE(player_.ColorAt(inside), paper);
  EXPECT_EQ(player_.ColorAt(outside), paper);
}

TEST_F(BucketTest, FillsAllOfALineOfGlitter) {
  Take("Shine");
  player_.Drag({450, 400}, {850, 400}, 0.3);
  FillAt({650, 400});
  const Color filled = player_.ColorAt({650, 400});
  for (float x = 450; x <= 850; x += 10) EXPECT_EQ(player_.ColorAt({x, 400}), filled) << x;
  EXPECT_NE(player_.ColorAt({650, 500}), filled);
}

}  // namespace
}  // namespace App::FreeDrawing
