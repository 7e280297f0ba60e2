#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/BackButton/BackButtonService.h"
#include "App/ModeMenu/ModeMenuView.h"
#include "App/Popups/QuestionWindow.h"
#include "App/SceneTransition/SceneTransitionService.h"

namespace App::ModeMenu {

// Runs the home screen:
// 1. The cards are made while the loading screen is still up.
// 2. A tap on one opens its mode's scene.
// 3. The back key asks whether to leave the app.
class ModeMenuController : public Tracked, public IInitializable, public IDisposable {
 public:
  ModeMenuController(ModeMenuView& view, ModeMenuSettings& settings, Popups::QuestionWindow& quitQuestion,
                     SceneTransition::SceneTransitionService& sceneTransitionService,
                     BackButton::BackButtonService& backButtonService,
                     Analytics::AnalyticsSender& analyticsSender)
      : _view(view),
        _settings(settings),
        _quitQuestion(quitQuestion),
        _sceneTransitionService(sceneTransitionService),
        _backButtonService(backButtonService),
        _analyticsSender(analyticsSender) {}

  void Initialize() override;
  void Dispose() override;

  void LoadMode(const std::string& sceneName) { _sceneTransitionService.LoadScene(sceneName).Forget(); }
  void HandleBackButtonPressed();
  void SendMusicAnalytics();

 private:
  Task<> SpawnCardsAsync();

  ModeMenuView& _view;
  ModeMenuSettings& _settings;
  Popups::QuestionWindow& _quitQuestion;
  SceneTransition::SceneTransitionService& _sceneTransitionService;
  BackButton::BackButtonService& _backButtonService;
  Analytics::AnalyticsSender& _analyticsSender;
};

}  // namespace App::ModeMenu
