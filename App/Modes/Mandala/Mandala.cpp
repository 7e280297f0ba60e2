#include "App/Modes/Mandala/Mandala.h"

#include "App/Modes/Mandala/Content/MandalaCards.h"
#include "App/Modes/Mandala/Game/MandalaGameplay.h"
#include "App/Modes/Mandala/Menu/MandalaMenuScene.h"

namespace App::Mandala {

Game::GameMode Describe() {
  return {
      .id = "Mandala",
      .menu = "MandalaMenu",
      .state = Game::State::Mandala,
      .saves = "mandala",
      .menuInStatistics = "select_image_mandala",
      .statistics = "mandala",
      .playedKey = "play_mandala_mode",
      .cardSound = "Sounds/ModeMandala",
      .define = [] { DefineMandalaMenu(), DefineMandalaGameplay(); },
      .registerServices = [](auto& builder) { builder.template Register<ChosenMandala>(); },
  };
}

}  // namespace App::Mandala
