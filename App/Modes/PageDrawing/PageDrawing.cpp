#include "App/Modes/PageDrawing/PageDrawing.h"

#include "App/Modes/PageDrawing/Content/DrawingContentService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"

namespace App::PageDrawing {

void RegisterPageDrawingServices(Engine::Scope::Builder& builder) {
  builder.Register<DrawingContentService>();
  builder.Register<DrawingProgressService>();
  builder.Register<PackTypeProvider>().As<Tools::IPackTypeProvider>();
}

}  // namespace App::PageDrawing
