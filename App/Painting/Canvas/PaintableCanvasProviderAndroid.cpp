#include "App/Painting/Canvas/PaintableCanvasProviderAndroid.h"

#include "App/Painting/Canvas/RenderTextureSizeCalculation.h"

namespace App::Painting {

void PaintableCanvasProviderAndroid::Initialize() {
  controller_ = canvasParent->AddChild("Canvas", paintablesTemplate).Get<PaintablesController>();
  TextureScalerToFullScreen* scaler = controller_->ScalerToFullScreen.Get();
  if (scaler) scaler->SetCamera(*camera);
  RenderTextureSizeCalculation::CorrectPaintableTextureSize(Paintables(), scaler, *sizeProvider_);
}

void PaintableCanvasProviderAndroid::Dispose() {
  if (controller_) controller_->ClearAll();  // otherwise it went with the scene
}

}  // namespace App::Painting
