#include "App/SceneTransition/BackgroundSetter.h"

#include "App/Shell/ThematicMode.h"

namespace App::SceneTransition {

void BackgroundSetter::OnCreated() {
  const bool isThematic = Shell::ThematicMode::IsThematicModeEnabled();
  const TemplateReference& reference =
      isThematic ? settings->thematicBackground : settings->defaultBackground;
  _sceneLoader->AddPostLoadTask(ApplyBackgroundAsync(reference, Lifetime()));
}

Task<> BackgroundSetter::ApplyBackgroundAsync(TemplateReference reference, CancellationToken token) {
  _instance = co_await reference.Instantiate(*parent, token);
  _source = reference;
}

void BackgroundSetter::OnDestroyed() {
  if (_instance) _instance->Destroy();
  if (_source) _source.Data().Release();
}

}  // namespace App::SceneTransition
