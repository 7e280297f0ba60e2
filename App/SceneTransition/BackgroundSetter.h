#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "Assets/TemplateReference.h"

namespace App::SceneTransition {

struct BackgroundSettings {
  TemplateReference defaultBackground, thematicBackground;
};

// Brings a scene's background while the loading screen is up: the festive one in its season.
class BackgroundSetter : public Component {
 public:
  const BackgroundSettings* settings = nullptr;
  Required<SceneObject> parent{*this, "parent"};

  Task<> ApplyBackgroundAsync(TemplateReference reference, CancellationToken token);

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  Needs<SceneTransitionService> _sceneLoader{*this};
  TemplateReference _source;
  Ref<SceneObject> _instance;
};

}  // namespace App::SceneTransition
