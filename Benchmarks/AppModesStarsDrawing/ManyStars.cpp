// How long do frames take with 300 stars in the sky of a phone? No character has quite as many: here they lie
// closer together.
#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "Support/PlayStars.h"
#include "Support/Player.h"

void MeasureManyStars() {
  Play::Player player({.width = 2400, .height = 1080, .dpi = 420, .app = {.firstScene = "StarsDrawingMenu"}});
  App::StarsDrawing::StarTracingConfig::Current().spacing *= 255.0f / 305;
  player.WaitForObject("stars-fairytales-1/Medal", 20);
  player.Wait(1);
  player.Tap("stars-fairytales-1/Medal");
  player.WaitForScene("Game", 20);
  player.Wait(1.7);
  Play::TraceStars(player, 100);
  player.Measure("the dance of 300 stars");
  player.Wait(3);
}
