#pragma once
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::Startup {

using namespace Engine;

// The services that live as long as the run, and what designers set for them. Every scene's own services are
// made of these.
class ServicesLifetimeScope {
 public:
  ServicesLifetimeScope();

  SceneTransition::LoadingScreenConfig defaultLoadingScreen{"FadeLoadingScreen"};
  SceneTransition::ProjectSceneTransitionSettings _sceneTransitionSettings;
  Ref<SceneObject> _loadingScreensParent;
  Ref<Toolkit::RaycastBlocker> _raycastBlocker;

  // In this order they are initialised, started and ticked.
  void Configure(Scope::Builder& builder);

  // Makes them the run's app scope.
  static void Build();

 private:
  static void RegisterAppsFlyerAndMMP(Scope::Builder& builder);
  static void RegisterCommonAnalytics(Scope::Builder& builder);
  static void RegisterContentDelivery(Scope::Builder& builder);
};

}  // namespace App::Startup
