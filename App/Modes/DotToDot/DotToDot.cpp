#include "App/Modes/DotToDot/DotToDot.h"

#include "App/Modes/DotToDot/Content/DotToDotCards.h"
#include "App/Modes/DotToDot/Game/DotToDotGameplay.h"
#include "App/Modes/DotToDot/Menu/DotToDotMenuScene.h"

namespace App::DotToDot {

Game::GameMode Describe() {
  return {
      .id = "DotToDot",
      .menu = "DotToDotMenu",
      .state = Game::State::DotToDot,
      .saves = "DotToDot",
      .menuInStatistics = "select_image_dtd",
      .statistics = "dtd",
      .playedKey = "play_dot_to_dot_mode",
      .cardSound = "Sounds/ModeDotToDot",
      .define = [] { DefineDotToDotMenu(), DefineDotToDotGameplay(); },
      .registerServices = [](auto& builder) { builder.template Register<ChosenDots>(); },
  };
}

}  // namespace App::DotToDot
