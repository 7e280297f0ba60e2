#include "App/Modes/ColorByNumber/ColorByNumber.h"

#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/ColorByNumber/Content/NumbersSaveService.h"
#include "App/Modes/ColorByNumber/Game/ColorByNumberGameplay.h"
#include "App/Modes/ColorByNumber/Menu/ColorByNumberMenuScene.h"

namespace App::ColorByNumber {

Game::GameMode Describe() {
  return {
      .id = "ColorByNumber",
      .menu = "ColorByNumberMenu",
      .state = Game::State::ColorByNumber,
      .saves = "CBNSaves",
      .menuInStatistics = "select_image_cbn",
      .statistics = "cbn",
      .playedKey = "play_color_by_number_mode",
      .cardSound = "Sounds/ModeColorByNumber",
      .define = [] { DefineColorByNumberMenu(), DefineColorByNumberGameplay(); },
      .registerServices =
          [](auto& builder) {
            builder.template Register<ChosenNumbers>();
            builder.template Register<NumbersSaveService>();
          },
  };
}

}  // namespace App::ColorByNumber
