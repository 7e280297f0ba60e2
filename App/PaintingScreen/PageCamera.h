#pragma once
#include "Graphics/Camera.h"
#include "Scene/SceneObject.h"

namespace App::PaintingScreen {

using namespace Engine;

// On a camera: shows the page as large as there is room between the buttons on the left and the shelf on the
// right.
class PageCamera : public Component {
 public:
  Required<SceneObject> ground{*this, "ground"};  // behind everything, always as large as the screen

  void OnCreated() override;

 private:
  void Fit();
};

}  // namespace App::PaintingScreen
