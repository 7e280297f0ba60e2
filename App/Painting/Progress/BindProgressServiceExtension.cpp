#include "App/Painting/Progress/BindProgressServiceExtension.h"

#include "App/Painting/Progress/WrapperProgressService.h"

namespace App::Painting {
namespace {

void BindCanvas(Engine::Scope::Builder& builder, PaintableCanvasProviderAndroid& canvas) {
  builder.Register<AndroidCanvasTextureSizeProvider>();
  builder.RegisterInstance(canvas).As<IPaintableCanvasProvider>();
}

}  // namespace

void BindProgressService(Engine::Scope::Builder& builder, PaintableCanvasProviderAndroid& canvas) {
  BindCanvas(builder, canvas);
  builder.Register<DrawingProgressServiceAndroid>().As<IDrawingProgressService>();
}

void BindWrapperProgressService(Engine::Scope::Builder& builder, PaintableCanvasProviderAndroid& canvas) {
  BindCanvas(builder, canvas);
  builder.Register<WrapperProgressService>().AsSelf().As<IDrawingProgressService, IPreviousImageService>();
}

}  // namespace App::Painting
