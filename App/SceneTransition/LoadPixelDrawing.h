#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "UI/Button.h"

namespace App::SceneTransition {

// A button that opens the pixel pictures.
class LoadPixelDrawing : public Component {
 public:
  static constexpr const char* SCENE_NAME = "PixelDrawing";
  Required<UI::Button> LoadButton{*this, "LoadButton"};

  void LoadScene() { _sceneLoader->LoadScene(SCENE_NAME).Forget(); }
  void OnStart() override { LoadButton->OnClick(*this, &LoadPixelDrawing::LoadScene); }

 private:
  Needs<SceneTransitionService> _sceneLoader{*this};
};

}  // namespace App::SceneTransition
