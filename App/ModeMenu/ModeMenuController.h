#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/ModeMenu/ModeMenuView.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::ModeMenu {

// Fills the menu while the loading screen is up, and answers the back key with the question whether to quit.
class ModeMenuController : public Tracked, public IInitializable, public IDisposable {
 public:
  ModeMenuController(ModeMenuView& view, BackButton::BackButtonService& backButtonService,
                     SceneTransition::SceneTransitionService& sceneTransitionService)
      : _view(view), _backButtonService(backButtonService), _sceneTransitionService(sceneTransitionService) {}

  void Initialize() override;
  void Dispose() override;

  void HandleBackButtonPressed();

 private:
  ModeMenuView& _view;
  BackButton::BackButtonService& _backButtonService;
  SceneTransition::SceneTransitionService& _sceneTransitionService;
};

}  // namespace App::ModeMenu
