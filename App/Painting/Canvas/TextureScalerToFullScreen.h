#pragma once
#include "Graphics/Camera.h"
#include "Scene/SceneObject.h"

namespace App::Painting {

// On a canvas's picture of 1024 x 1024 pixels: stretches it to the camera's height and the canvas's
// proportions.
class TextureScalerToFullScreen : public Engine::Component {
 public:
  void SetCamera(Engine::Camera& camera) { _camera = camera; }
  void UpdateSize(Engine::Vec2 customScreenSize) {
    constexpr float PictureSize = 1024 / 100.0f;
    const float height = 2 * _camera->size;
    Place().SetLocalScale(
        {customScreenSize.x * height / customScreenSize.y / PictureSize, height / PictureSize});
  }

 private:
  Engine::Ref<Engine::Camera> _camera;
};

}  // namespace App::Painting
