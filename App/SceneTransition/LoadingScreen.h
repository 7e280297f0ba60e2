#pragma once
#include "Async/Task.h"
#include "Scene/Component.h"

namespace App::SceneTransition {

// Covers the app while something is loaded. Each task ends when it is fully shown or hidden.
class LoadingScreen : public Engine::Component {
 public:
  virtual Engine::Task<> Show() = 0;
  virtual Engine::Task<> Hide() = 0;
};

// A configuration is known by its identity: the same object, the same screen.
struct LoadingScreenConfig {
  std::string loadingScreenTemplate;
};

struct ProjectSceneTransitionSettings {
  const LoadingScreenConfig* defaultLoadingScreenConfig = nullptr;
  // Where a child gets to when a scene could not be built.
  std::string homeScene = "ModeMenu";
  // Says that not even that works, and ends when it is worth another try.
  std::function<Engine::Task<>()> reportFailure;
};

}  // namespace App::SceneTransition
