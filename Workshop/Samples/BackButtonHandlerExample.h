#pragma once
#include "App/BackButton/BackButtonService.h"
#include "Core/Event.h"
#include "Injection/Scope.h"
#include "Scene/SceneObject.h"

namespace Workshop {

using namespace Engine;

// How a part of a screen hears the back key while it is enabled.
class BackButtonHandlerExample : public Component {
 public:
  Event<> onBackButtonPressed;
  bool isAutoUnsubscribe = true;  // after the first press

  void OnEnabled() override { _backButtonService->Subscribe(*this, &BackButtonHandlerExample::Handler); }
  void OnDisabled() override { _backButtonService->Unsubscribe(*this, &BackButtonHandlerExample::Handler); }

 private:
  void Handler() {
    onBackButtonPressed();
    if (isAutoUnsubscribe) _backButtonService->Unsubscribe(*this, &BackButtonHandlerExample::Handler);
  }

  Needs<App::BackButton::BackButtonService> _backButtonService{*this};
};

// For an app that has nothing but the back key: object.AddScope(&BackButtonServiceLifetimeScope::Configure).
struct BackButtonServiceLifetimeScope {
  static void Configure(Scope::Builder& builder) { builder.Register<App::BackButton::BackButtonService>(); }
};

}  // namespace Workshop
