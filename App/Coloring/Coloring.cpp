#include "App/Coloring/Coloring.h"

#include "App/Coloring/Content/ColoringContentService.h"
#include "App/Coloring/Game/ColoringGameplay.h"
#include "App/Coloring/Menu/ColoringMenuScene.h"

namespace App::Coloring {

void DefineColoring() {
  DefineColoringMenu();
  DefineColoringGameplay();
}

void RegisterColoringServices(Engine::Scope::Builder& builder) { builder.Register<ColoringContentService>(); }

}  // namespace App::Coloring
