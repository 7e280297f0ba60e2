#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/ChosenMode.h"
#include "App/Game/GameStateService.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::Menus {

using namespace Engine;

// Base of what runs a mode's menu. A subclass calls Init once, with a token that it cancels in its Dispose.
// To open a picture it chooses the mode (ChosenMode), sets the stages (GameStateService) and loads the scene
// "Game".
class GalleryControllerBase : public Tracked, public IDisposable {
 public:
  GalleryControllerBase(SceneTransition::SceneTransitionService& sceneTransitionService,
                        Game::ChosenMode& chosenMode, Game::GameStateService& gameStateService,
                        Analytics::AnalyticsSender& analyticsSender)
      : _sceneTransitionService(sceneTransitionService),
        _chosenMode(chosenMode),
        _gameStateService(gameStateService),
        _analyticsSender(analyticsSender) {}

  void Dispose() override {
    if (std::exchange(_isSubscribed, false)) Unsubscribe();
  }

 protected:
  // Wires the menu once the loading screen is gone.
  Task<> Init(CancellationToken token);

  // Connects the view's events and both back buttons, the screen's and the device's.
  virtual void Subscribe() = 0;
  virtual void Unsubscribe() = 0;

  void HandleBackKey() { MoveToModeMenu(); }
  void MoveToModeMenu() { _sceneTransitionService.LoadScene("ModeMenu").Forget(); }

  SceneTransition::SceneTransitionService& _sceneTransitionService;
  Game::ChosenMode& _chosenMode;
  Game::GameStateService& _gameStateService;
  Analytics::AnalyticsSender& _analyticsSender;

 private:
  bool _isSubscribed = false;
};

}  // namespace App::Menus
