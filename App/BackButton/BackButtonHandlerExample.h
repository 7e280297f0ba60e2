#pragma once
#include "App/BackButton/BackButtonService.h"
#include "Core/Event.h"
#include "Scene/SceneObject.h"

namespace App::BackButton {

// How a part of a screen hears the back key while it is enabled.
class BackButtonHandlerExample : public Component {
 public:
  Event<> OnBackButtonPressed;
  bool _isAutoUnsubscribe = true;  // after the first press

  void OnEnabled() override { _backButtonService->Subscribe(*this, &BackButtonHandlerExample::Handler); }
  void OnDisabled() override { _backButtonService->Unsubscribe(*this, &BackButtonHandlerExample::Handler); }

 private:
  void Handler() {
    OnBackButtonPressed();
    if (_isAutoUnsubscribe) _backButtonService->Unsubscribe(*this, &BackButtonHandlerExample::Handler);
  }

  Engine::Needs<BackButtonService> _backButtonService{*this};
};

}  // namespace App::BackButton
