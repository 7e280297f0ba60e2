#include "App/Modes/FreeDrawing/FreeDrawing.h"

#include "App/Modes/FreeDrawing/Content/ChosenSheet.h"
#include "App/Modes/FreeDrawing/Game/FreeDrawingGameplay.h"
#include "App/Modes/FreeDrawing/Menu/FreeDrawingMenuScene.h"

namespace App::FreeDrawing {

Game::GameMode Describe() {
  return {
      .id = "FreeDrawing",
      .menu = "FreeDrawingMenu",
      .state = Game::State::FreeDrawing,
      .saves = "free_drawing",
      .menuInStatistics = "select_image_free_drawing",
      .statistics = "free_drawing",
      .playedKey = "play_free_drawing_mode",
      .cardSound = "Sounds/ModeFreeDrawing",
      .define = [] { DefineFreeDrawingMenu(), DefineFreeDrawingGameplay(); },
      .registerServices = [](auto& builder) { builder.template Register<ChosenSheet>(); },
  };
}

}  // namespace App::FreeDrawing
