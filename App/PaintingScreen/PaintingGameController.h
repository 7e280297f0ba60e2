#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Game/GameStateService.h"
#include "App/Game/Touch/DrawingStateProvider.h"
#include "App/GameHost/GameplaySequenceBase.h"
#include "App/Painting/Progress/CanvasProgress.h"
#include "App/Painting/Progress/SnapshotHelper.h"
#include "App/PaintingScreen/PaintingGameView.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Tools/Brushes/BrushesConfigurator.h"
#include "App/Tools/Shelf/ToolSwitchService.h"

namespace App::PaintingScreen {

// Painting on a canvas with all tools, in the scene "Game":
//
// 1. Behind the loading screen the tools are prepared, then the picture appears (ShowPictureAsync) and the
//    child's paint is loaded.
// 2. The shelf slides in. The child paints, undoes, clears, for as long as it likes.
// 3. The back button or key leads to the mode's menu; the picture is saved behind the loading screen.
//
// A mode says what its picture is and what its statistics are called.
class PaintingGameController : public GameHost::GameplaySequenceBase,
                               public Game::IDrawingStateProvider,
                               public IInitializable,
                               public ITickable {
 public:
  static constexpr float StartToolSizeValue = 0.6f;

  bool WithLogicalConclusion() const override { return false; }
  void SetServices(Game::IUserInputControl& userInputControl) override {
    _userInputControl = &userInputControl;
  }
  Task<> InitializeAsync(CancellationToken token) override;
  Task<> AppearAsync(CancellationToken token) override;
  Task<> HandleGameLoopAsync(CancellationToken token) override;
  void ReturnToMenu() override;
  void Dispose() override {}

  bool IsUserDrawing() const override { return _input.IsDrawing(); }
  void UndoStep();
  virtual void ClearProgress() { _progress->ClearProgress(); }

  void Initialize() override;
  void Tick() override { _input.Update(); }

 protected:
  virtual std::string MenuScene() const = 0;
  virtual std::string AnalyticsName() const = 0;  // of the picture
  // Whether the game counts as started only once the child can play; else as soon as it is opened.
  virtual bool StartsWhenPlayable() const { return false; }
  virtual void SendStart() = 0;
  virtual void SendStop() = 0;
  virtual Task<> ShowPictureAsync(CancellationToken /*token*/) { co_return; }

  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<Tools::ToolDataHolder> _toolDataHolder{*this};
  Game::IUserInputControl* _userInputControl = nullptr;

 private:
  void SendGameStart();
  Task<> ShowTools(CancellationToken token);
  void Subscribe();
  void Unsubscribe();
  void HandleRelease(Vec2 position) { OnRelease(position); }

  Needs<SceneTransition::SceneTransitionService> _sceneTransitionService{*this};
  Needs<Tools::ToolSwitchService> _toolSwitchService{*this};
  Needs<Tools::IToolSizeProvider> _toolsSizeProvider{*this};
  Needs<PaintingGameView> _view{*this};
  Needs<Painting::CanvasProgress> _progress{*this};
  Needs<App::BackButton::BackButtonService> _backButtonService{*this};
  Needs<Painting::IPaintableCanvasProvider> _paintableCanvasProvider{*this};
  Needs<Analytics::MMP::AnalyticsSender> _mmpAnalyticsSender{*this};
  Needs<Game::GameStateService> _gameStateService{*this};
  Needs<Tools::GameModeConfigurationService> _configurationService{*this};
  Needs<Painting::PaintablesPreparer> _paintablesPreparer{*this};
  Game::DrawingSingleTouchInputController _input;
};

}  // namespace App::PaintingScreen
