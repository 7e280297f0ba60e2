#include <gtest/gtest.h>

#include "Scene/Scenes.h"
#include "Support/Player.h"
#include "Workshop/Statistics/SessionRecords.h"

namespace Workshop {
namespace {

TEST(SessionTest, ASessionLastsUntilTheChildTurnsAway) {
  Play::Player player({.app = {.firstScene = "Workshop"}});
  player.WaitForScene("Workshop", 10);
  const SessionRecords& session = Scenes::Current().Root().AddChild("Session").AddComponent<SessionRecords>();
  player.Wait(10.5);
  player.Pause();
  player.Wait(20.5);
  player.Resume();
  EXPECT_EQ(session.start.sessionCount, 1);
  EXPECT_EQ(session.start.secondsPassed, 20);
  EXPECT_EQ(session.end.secondsPlayed, 10);
}

}  // namespace
}  // namespace Workshop
