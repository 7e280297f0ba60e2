#include <gtest/gtest.h>

#include "Support/Player.h"

namespace App::FreeDrawing {
namespace {

using namespace Engine;

TEST(BucketTest, FillsWhatTheLinesCloseOff) {
  Play::Player player({.app = {.firstScene = "FreeDrawingMenu"}});
  player.WaitForObject("AddCanvas", 20);
  player.Wait(1);
  player.Tap("AddCanvas");
  player.WaitForScene("Game", 20);
  player.Wait(2.5);
  constexpr Vec2 corners[] = {{450, 250}, {850, 250}, {850, 550}, {450, 550}, {450, 250}};
  for (int i = 0; i < 4; ++i) player.Drag(corners[i], corners[i + 1], 0.3);
  constexpr Vec2 inside{650, 400}, outside{350, 400};
  const Color paper = player.ColorAt(outside);
  EXPECT_EQ(player.ColorAt(inside), paper);
  player.Tap("InstrumentButton");
  player.Wait(0.5);
  player.Tap("Instruments/Fill");
  player.Wait(0.5);
  player.Tap(inside);
  player.Wait(1.5);
  player.Shot("Bucket.png");
  EXPECT_NE(player.ColorAt(inside), paper);
  EXPECT_EQ(player.ColorAt(outside), paper);
}

}  // namespace
}  // namespace App::FreeDrawing
