#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Game/ChosenMode.h"
#include "App/Game/GameStateService.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::Menus {

using namespace Engine;

// Base of what runs a mode's menu. A subclass calls Init once, with a token that it cancels in its Dispose.
// It opens a picture by setting the gameplay and its states and loading the scene "Game".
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

  // The view's events, the back button on the screen and the device's.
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
