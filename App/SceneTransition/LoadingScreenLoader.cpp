#include "App/SceneTransition/LoadingScreenLoader.h"

#include "Scene/Templates.h"

namespace App::SceneTransition {

LoadingScreen& LoadingScreenLoader::GetLoadingScreen(const LoadingScreenConfig& config) {
  Engine::Ref<LoadingScreen>& screen = _loadingScreens[&config];
  if (!screen) {
    const auto& templates = Engine::Templates::Current();
    screen = templates.Instantiate(config.loadingScreenTemplate, *_loadingScreensParent).Get<LoadingScreen>();
  }
  return *screen;
}

}  // namespace App::SceneTransition
