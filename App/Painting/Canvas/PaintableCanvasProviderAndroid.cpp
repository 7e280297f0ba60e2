#include "App/Painting/Canvas/PaintableCanvasProviderAndroid.h"

#include "App/Painting/Canvas/RenderTextureSizeCalculation.h"

namespace App::Painting {

void PaintableCanvasProviderAndroid::Initialize() {
  _controller = canvasParent->AddChild("Canvas", paintablesTemplate).Get<PaintablesController>();
  TextureScalerToFullScreen* scaler = _controller->ScalerToFullScreen.Get();
  if (scaler) scaler->SetCamera(*camera);
  const AndroidCanvasTextureSizeProvider sizes(modeKey);
  RenderTextureSizeCalculation::CorrectPaintableTextureSize(Paintables(), scaler, sizes);
}

void PaintableCanvasProviderAndroid::Dispose() {
  if (_controller) _controller->ClearAll();  // otherwise it went with the scene
}

}  // namespace App::Painting
