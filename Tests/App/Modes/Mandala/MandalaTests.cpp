#include <gtest/gtest.h>

#include "Graphics/Camera.h"
#include "Support/Player.h"

namespace App::Mandala {
namespace {

using namespace Engine;

// The place on the screen. x and y are pixels of the drawing, from its upper left.
Vec2 OnOwl(float x, float y) { return Camera::Main()->ToScreen(Vec2{x - 540, 540 - y} / 100); }

void TakeBucketOnOwl(Play::Player& player) {
  player.WaitForObject("Owl", 20);
  player.Wait(1);
  player.Tap("Owl");
  player.WaitForScene("Game", 20);
  player.Wait(2.5);
  player.Tap("InstrumentButton");
  player.Wait(0.5);
  player.Tap("Instruments/Fill");
  player.Wait(0.5);
}

TEST(MandalaBucketTest, OnALineFillsTheFieldThatIsNearestAndLeavesTheLine) {
  Play::Player player({.app = {.firstScene = "MandalaMenu"}});
  TakeBucketOnOwl(player);
  const Vec2 line = OnOwl(734, 370), inside = OnOwl(655, 425), outside = OnOwl(755, 370);
  const Color ink = player.ColorAt(line);
  player.Tap(OnOwl(732, 370));  // the inner half of the ring around its eye
  player.Wait(2);
  player.Shot("MandalaBucket.png");
  EXPECT_NE(player.ColorAt(inside), White);
  EXPECT_EQ(player.ColorAt(OnOwl(425, 425)), player.ColorAt(inside)) << "the other eye";
  EXPECT_EQ(player.ColorAt(outside), White);
  EXPECT_EQ(player.ColorAt(line), ink);
}

TEST(MandalaBucketTest, FillingAgainAndAgainDoesNotEatTheLine) {
  Play::Player player({.app = {.firstScene = "MandalaMenu"}});
  TakeBucketOnOwl(player);
  const Vec2 line = OnOwl(734, 370), inside = OnOwl(655, 425), outside = OnOwl(755, 370);
  const Color ink = player.ColorAt(line);
  for (int i = 0; i < 8; ++i) {
    player.Tap(inside);
    player.Wait(0.7);
  }
  EXPECT_NE(player.ColorAt(inside), White);
  EXPECT_EQ(player.ColorAt(line), ink);
  EXPECT_EQ(player.ColorAt(outside), White);
}

}  // namespace
}  // namespace App::Mandala
