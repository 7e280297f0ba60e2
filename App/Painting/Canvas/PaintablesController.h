#pragma once
#include "App/Painting/Canvas/IPaintableCanvasProvider.h"
#include "App/Painting/Canvas/TextureScalerToFullScreen.h"

namespace App::Painting {

// On the template of a canvas: its builder lists the surfaces here. A hand that rests on them doesn't spoil
// the press of a button.
class PaintablesController : public Engine::Component {
 public:
  PaintableList Paintables;
  Engine::Ref<TextureScalerToFullScreen> ScalerToFullScreen;  // none: the canvas keeps its size

  void ClearAll();

  void OnStart() override;
};

}  // namespace App::Painting
