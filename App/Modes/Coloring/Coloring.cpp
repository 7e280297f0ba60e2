#include "App/Modes/Coloring/Coloring.h"

#include "App/Modes/Coloring/Content/ColoringContentService.h"
#include "App/Modes/Coloring/Game/ColoringGameplay.h"
#include "App/Modes/Coloring/Menu/ColoringMenuScene.h"

namespace App::Coloring {

void DefineColoring() {
  DefineColoringMenu();
  DefineColoringGameplay();
}

void RegisterColoringServices(Engine::Scope::Builder& builder) { builder.Register<ColoringContentService>(); }

}  // namespace App::Coloring
