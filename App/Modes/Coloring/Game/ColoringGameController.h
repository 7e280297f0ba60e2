#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Game/GameStateService.h"
#include "App/Game/Touch/DrawingStateProvider.h"
#include "App/Game/Touch/SingleTouchInputController.h"
#include "App/GameHost/GameplaySequenceBase.h"
#include "App/Modes/Coloring/Content/ColoringContentService.h"
#include "App/Modes/Coloring/Game/ColoringProgress.h"
#include "App/Modes/Coloring/Picture/LayerSelection.h"
#include "App/Painting/Progress/SnapshotHelper.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Tools/Brushes/BrushesConfigurator.h"
#include "App/Tools/Shelf/ToolSwitchService.h"

namespace App::Coloring {

// Colouring a picture, in the scene "Game":
//
// 1. Behind the loading screen the tools are prepared, then the picture with its layers appears and the
//    child's paint is loaded.
// 2. The shelf slides in. The child paints, undoes, clears, for as long as it likes.
// 3. The back button or key leads to the gallery; the picture is saved behind the loading screen.
class ColoringGameController : public GameHost::GameplaySequenceBase,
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
  void ClearProgress() { _progress->ClearProgress(); }

  void Initialize() override;
  void Tick() override { _input.Update(); }

 private:
  void Subscribe();
  void Unsubscribe();
  void HandleRelease(Vec2 position) { OnRelease(position); }

  Engine::Needs<Sounds::CommonSounds> _commonSounds{*this};
  Engine::Needs<SceneTransition::SceneTransitionService> _sceneTransitionService{*this};
  Engine::Needs<ColoringContentService> _contentService{*this};
  Engine::Needs<Tools::ToolSwitchService> _toolSwitchService{*this};
  Engine::Needs<Tools::IToolSizeProvider> _toolsSizeProvider{*this};
  Engine::Needs<Tools::ToolDataHolder> _toolDataHolder{*this};
  Engine::Needs<ColoringGameView> _view{*this};
  Engine::Needs<ColoringProgress> _progress{*this};
  Engine::Needs<BackButton::BackButtonService> _backButtonService{*this};
  Engine::Needs<Painting::IPaintableCanvasProvider> _paintableCanvasProvider{*this};
  Engine::Needs<LayerSelection> _layerSelection{*this};
  Engine::Needs<Analytics::MMP::AnalyticsSender> _mmpAnalyticsSender{*this};
  Engine::Needs<Game::GameStateService> _gameStateService{*this};
  Engine::Needs<Tools::GameModeConfigurationService> _configurationService{*this};
  Engine::Needs<Painting::PaintablesPreparer> _paintablesPreparer{*this};
  Engine::Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  Game::IUserInputControl* _userInputControl = nullptr;
  Game::DrawingSingleTouchInputController _input;
};

}  // namespace App::Coloring
