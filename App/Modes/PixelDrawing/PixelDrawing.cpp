#include "App/Modes/PixelDrawing/PixelDrawing.h"

#include "App/Modes/PixelDrawing/Content/PixelDrawingCards.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingSaveService.h"
#include "App/Modes/PixelDrawing/Game/PixelDrawingGameplay.h"
#include "App/Modes/PixelDrawing/Menu/PixelDrawingMenuScene.h"

namespace App::PixelDrawing {

Game::GameMode Describe() {
  return {
      .id = "PixelDrawing",
      .menu = "PixelDrawingMenu",
      .state = Game::State::PixelDrawing,
      .saves = "PixelSaves",
      .menuInStatistics = "select_image_pixel",
      .statistics = "pixel",
      .playedKey = "play_pixel_drawing_mode",
      .cardSound = "Sounds/ModePixelDrawing",
      .define = [] { DefinePixelDrawingMenu(), DefinePixelDrawingGameplay(); },
      .registerServices =
          [](auto& builder) {
            builder.template Register<ChosenPixels>();
            builder.template Register<PixelDrawingSaveService>();
          },
  };
}

}  // namespace App::PixelDrawing
