#include "App/Modes/StarsDrawing/StarsDrawing.h"

#include "App/Modes/StarsDrawing/Content/ChosenStars.h"
#include "App/Modes/StarsDrawing/Content/ManifestPreloader.h"
#include "App/Modes/StarsDrawing/Game/StarsGameplay.h"
#include "App/Modes/StarsDrawing/Menu/StarsMenuScene.h"
#include "App/Modes/StarsDrawing/Progress/StarsDrawingMigrationService.h"

namespace App::StarsDrawing {
namespace {

void RegisterServices(Engine::Scope::Builder& builder) {
  builder.Register<ChosenStars>();
  builder.Register<StarsDrawingMigrationService>();
  builder.Register<ManifestPreloader>();
}

}  // namespace

Game::GameMode Describe() {
  return {
      .id = "StarsDrawing",
      .menu = "StarsDrawingMenu",
      .state = Game::State::StarsDrawing,
      .saves = GameKey,
      .menuInStatistics = "select_image_stars_drawing",
      .statistics = "stars_drawing",
      .playedKey = "play_stars_drawing_mode",
      .cardSound = "Sounds/ModeStarsDrawing",
      .define = [] { DefineStarsMenu(), DefineStarsGameplay(); },
      .registerServices = RegisterServices,
  };
}

}  // namespace App::StarsDrawing
