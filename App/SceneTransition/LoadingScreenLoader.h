#pragma once
#include <map>

#include "App/SceneTransition/LoadingScreen.h"
#include "Core/Ref.h"
#include "Scene/SceneObject.h"

namespace App::SceneTransition {

// Makes each loading screen once, when it is first asked for, below an object that outlives all scenes.
class LoadingScreenLoader {
 public:
  explicit LoadingScreenLoader(Engine::Ref<Engine::SceneObject> loadingScreensParent)
      : _loadingScreensParent(std::move(loadingScreensParent)) {}

  LoadingScreen& GetLoadingScreen(const LoadingScreenConfig& loadingScreenConfig);

 private:
  Engine::Ref<Engine::SceneObject> _loadingScreensParent;
  std::map<const LoadingScreenConfig*, Engine::Ref<LoadingScreen>> _loadingScreens;
};

}  // namespace App::SceneTransition
