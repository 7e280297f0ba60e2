#include "App/SceneTransition/BackgroundSetter.h"

#include "App/Shell/ThematicMode.h"

namespace App::SceneTransition {

void BackgroundSetter::OnCreated() {
  const bool isThematic = Shell::ThematicMode::IsThematicModeEnabled();
  const TemplateReference& reference =
      isThematic ? _settings->ThematicBackground : _settings->DefaultBackground;
  _sceneLoader->AddPostLoadTask(ApplyBackgroundAsync(reference, Lifetime()));
}

Task<> BackgroundSetter::ApplyBackgroundAsync(TemplateReference reference, CancellationToken token) {
  _instance = co_await reference.Instantiate(*_parent, token);
  _source = reference;
}

void BackgroundSetter::OnDestroyed() {
  if (_instance) _instance->Destroy();
  if (_source) _source.Data().Release();
}

}  // namespace App::SceneTransition
