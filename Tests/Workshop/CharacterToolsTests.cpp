#include <gtest/gtest.h>

#include "Support/Player.h"
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {
namespace {

TEST(CharacterToolsTest, DrawAndColourAWholeCharacter) {
  Play::Player player({.app = {.firstScene = "CharacterTest"}});
  player.WaitForObject("Cat", 20);
  player.Wait(1);
  AddConsole();
  for (int tap = 0; tap < 5; ++tap) player.Tap("ConsoleTaps");
  player.Tap("Fold");
  player.Tap("Cat");
  player.WaitForScene("Game", 20);
  player.Wait(2.5);
  player.Tap("Fold");
  player.Tap("All steps");
  player.WaitForObject("Next", 10);
  player.Wait(3);
  const Vec2 belly{570, 560};
  const Color before = player.ColorAt(belly);
  player.Tap("Colour parts");
  player.Tap("Fold");
  player.Wait(0.5);
  EXPECT_NE(player.ColorAt(belly), before);
}

}  // namespace
}  // namespace Workshop
