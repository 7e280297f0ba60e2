#include "App/Painting/Progress/BindProgressServiceExtension.h"

#include "App/Painting/Progress/DrawingProgressServiceAndroid.h"

namespace App::Painting {

void BindProgressService(Engine::Scope::Builder& builder, PaintableCanvasProviderAndroid& canvas) {
  builder.Register<AndroidCanvasTextureSizeProvider>();
  builder.RegisterInstance(canvas).As<IPaintableCanvasProvider>();
  builder.Register<DrawingProgressServiceAndroid>().As<IDrawingProgressService, IPreviousImageService>();
}

}  // namespace App::Painting
