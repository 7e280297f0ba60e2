#pragma once
#include "App/Painting/Canvas/IPaintableCanvasProvider.h"
#include "App/Painting/Canvas/TextureScalerToFullScreen.h"

namespace App::Painting {

// On the template of a canvas: its builder lists the surfaces here.
class PaintablesController : public Engine::Component {
 public:
  PaintableList Paintables;
  Engine::Ref<TextureScalerToFullScreen> ScalerToFullScreen;  // none: the canvas keeps its size

  void ClearAll();
};

}  // namespace App::Painting
