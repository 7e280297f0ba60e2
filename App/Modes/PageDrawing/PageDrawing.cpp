#include "App/Modes/PageDrawing/PageDrawing.h"

#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Game/DoodleSheetsGameplay.h"

namespace App::PageDrawing {

void DefinePageDrawing() { DefineDoodleSheetsGameplay(); }

void RegisterPageDrawingServices(Engine::Scope::Builder& builder) {
  builder.Register<DrawingContentService>();
  builder.Register<DrawingProgressService>();
  builder.Register<PackTypeProvider>().As<Tools::IPackTypeProvider>();
}

}  // namespace App::PageDrawing
