#include "App/Modes/FreeDrawing/FreeDrawing.h"

#include "App/Modes/FreeDrawing/Content/FreeDrawingContentService.h"
#include "App/Modes/FreeDrawing/Game/FreeDrawingGameplay.h"
#include "App/Modes/FreeDrawing/Menu/FreeDrawingMenuScene.h"

namespace App::FreeDrawing {

void DefineFreeDrawing() {
  DefineFreeDrawingMenu();
  DefineFreeDrawingGameplay();
}

void RegisterFreeDrawingServices(Engine::Scope::Builder& builder) {
  builder.Register<FreeDrawingContentService>();
}

}  // namespace App::FreeDrawing
