#pragma once
#include "App/SceneTransition/SceneTransitionService.h"
#include "Toolkit/Fade/SceneTransition.h"

namespace App::SceneTransition {

// For those who know only the older transition: its sound, but the app's own loading screen.
class DoodleSheetsSceneTransition : public Toolkit::SceneTransition {
 public:
  Task<> LoadSceneAsyncWithTransition(std::string nameOfScene, float /*duration*/ = 1,
                                      std::optional<Engine::Color> /*transitionColor*/ = {}) {
    PlayTransitionSound();
    co_await _sceneTransitionService->LoadScene(nameOfScene);
  }

 private:
  Engine::Needs<SceneTransitionService> _sceneTransitionService{*this};
};

}  // namespace App::SceneTransition
