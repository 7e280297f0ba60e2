#include <gmock/gmock.h>

#include "Support/Player.h"
#include "Workshop/Console/DeveloperConsole.h"

namespace Workshop {
namespace {

void OpenConsole(Play::Player& player) {
  for (int tap = 0; tap < 5; ++tap) player.Tap("ConsoleTaps");
}

TEST(ConsoleTest, ShowsAnErrorFromBeforeItWasOpenedWhateverCameSince) {
  Play::Player player({.app = {.firstScene = "ModeMenu"}});
  player.WaitForObject("ModeCard_DotToDot", 20);
  AddConsole();
  player.AllowErrors();
  Log::Error("The brush is gone");
  for (int line = 0; line < 50; ++line) Log::Info("All is well");
  player.Wait(0.5);
  OpenConsole(player);
  EXPECT_THAT(Scenes::Current().FindComponent<DeveloperConsole>()->log->Text(),
              testing::HasSubstr("! The brush is gone"));
}

TEST(ConsoleTest, JoinsAllDotsOfAPicture) {
  Play::Player player({.app = {.firstScene = "ModeMenu"}});
  for (const char* card : {"ModeCard_DotToDot", "Pizza"}) {
    player.WaitForObject(card, 20);
    player.Wait(1);
    player.Tap(card);
  }
  player.WaitForScene("Game", 20);
  player.Wait(4);
  AddConsole();
  player.Wait(0.5);
  OpenConsole(player);
  for (const char* action : {"Join two dots", "Join all dots", "Run the star"}) {
    player.Tap(action);
    player.Wait(1);
  }
  player.Tap("Fold");
  player.WaitForObject("Undo", 20);
}

}  // namespace
}  // namespace Workshop
