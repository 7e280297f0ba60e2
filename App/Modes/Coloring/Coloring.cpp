#include "App/Modes/Coloring/Coloring.h"

#include "App/Modes/Coloring/Content/ColoringCards.h"
#include "App/Modes/Coloring/Game/ColoringGameplay.h"
#include "App/Modes/Coloring/Menu/ColoringMenuScene.h"

namespace App::Coloring {

Game::GameMode Describe() {
  return {
      .id = "Coloring",
      .menu = "ColoringMenu",
      .state = Game::State::ColoringMechanic,
      .saves = "coloring",
      .menuInStatistics = "select_image_coloring",
      .statistics = "coloring",
      .cardSound = "Sounds/ModeColoring",
      .define = [] { DefineColoringMenu(), DefineColoringGameplay(); },
      .registerServices = [](auto& builder) { builder.template Register<ChosenColoring>(); },
  };
}

}  // namespace App::Coloring
