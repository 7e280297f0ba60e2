#pragma once
#include "App/Painting/Canvas/TextureScalerToFullScreen.h"
#include "Painting/PaintableTexture.h"
#include "Scene/SceneObject.h"

namespace App::Painting {

// The surfaces of a canvas. Their order is the same in every run: saved pictures count on it.
using PaintableList = std::vector<Engine::Ref<Engine::PaintableTexture>>;

// On the template of a canvas: its builder lists the surfaces here.
class PaintablesController : public Engine::Component {
 public:
  PaintableList paintables;
  Engine::Ref<TextureScalerToFullScreen> scalerToFullScreen;  // none: the canvas keeps its size

  void ClearAll();
};

}  // namespace App::Painting
