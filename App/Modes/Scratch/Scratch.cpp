#include "App/Modes/Scratch/Scratch.h"

#include "App/Modes/Scratch/Content/ScratchCards.h"
#include "App/Modes/Scratch/Game/ScratchGameplay.h"
#include "App/Modes/Scratch/Menu/ScratchMenuScene.h"

namespace App::Scratch {

Game::GameMode Describe() {
  return {
      .id = "Scratch",
      .menu = "ScratchMenu",
      .state = Game::State::ColoringMechanic,
      .saves = "scratch",
      .statistics = "coloring",
      .playedKey = "play_scratch_mode",
      .cardSound = "Sounds/ModeScratch",
      .define = [] { DefineScratchMenu(), DefineScratchGameplay(); },
      .registerServices = [](auto& builder) { builder.template Register<ChosenScratch>(); },
  };
}

}  // namespace App::Scratch
