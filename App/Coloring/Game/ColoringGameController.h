#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Coloring/Content/ColoringContentService.h"
#include "App/Coloring/Game/ColoringProgress.h"
#include "App/Coloring/Picture/LayerSelection.h"
#include "App/Game/GameStateService.h"
#include "App/Game/GameplaySequenceBase.h"
#include "App/Game/Touch/SingleTouchInputController.h"
#include "App/Painting/Progress/SnapshotHelper.h"
#include "App/SceneTransition/SceneTransitionService.h"
#include "App/Tools/Brushes/BrushesConfigurator.h"
#include "App/Tools/Shelf/ToolSwitchService.h"
#include "App/Tools/Sounds/DrawingStateProvider.h"

namespace App::Coloring {

// Colouring a picture, in the scene "Game":
//
// 1. Behind the loading screen the tools are prepared, then the picture with its layers appears and the
//    child's paint is loaded.
// 2. The shelf slides in. The child paints, undoes, clears, for as long as it likes.
// 3. The back button or key leads to the gallery; the picture is saved behind the loading screen.
class ColoringGameController : public Game::GameplaySequenceBase,
                               public Tools::IDrawingStateProvider,
                               public IInitializable,
                               public ITickable {
 public:
  static constexpr float StartToolSizeValue = 0.6f;

  void Inject(Sounds::CommonSounds& commonSounds,
              SceneTransition::SceneTransitionService& sceneTransitionService,
              ColoringContentService& contentService, Tools::ToolSwitchService& toolSwitchService,
              Tools::IToolSizeProvider& toolsSizeProvider, Tools::ToolDataHolder& toolDataHolder,
              ColoringGameView& view, ColoringProgress& progress,
              BackButton::BackButtonService& backButtonService,
              Painting::IPaintableCanvasProvider& paintableCanvasProvider, LayerSelection& layerSelection,
              Analytics::MMP::AnalyticsSender& mmpAnalyticsSender, Game::GameStateService& gameStateService,
              Tools::GameModeConfigurationService& configurationService,
              Painting::PaintablesPreparer& paintablesPreparer, Analytics::AnalyticsSender& analyticsSender);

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

  Sounds::CommonSounds* _commonSounds = nullptr;
  SceneTransition::SceneTransitionService* _sceneTransitionService = nullptr;
  ColoringContentService* _contentService = nullptr;
  Tools::ToolSwitchService* _toolSwitchService = nullptr;
  Tools::IToolSizeProvider* _toolsSizeProvider = nullptr;
  Tools::ToolDataHolder* _toolDataHolder = nullptr;
  ColoringGameView* _view = nullptr;
  ColoringProgress* _progress = nullptr;
  BackButton::BackButtonService* _backButtonService = nullptr;
  Painting::IPaintableCanvasProvider* _paintableCanvasProvider = nullptr;
  LayerSelection* _layerSelection = nullptr;
  Analytics::MMP::AnalyticsSender* _mmpAnalyticsSender = nullptr;
  Game::GameStateService* _gameStateService = nullptr;
  Tools::GameModeConfigurationService* _configurationService = nullptr;
  Painting::PaintablesPreparer* _paintablesPreparer = nullptr;
  Analytics::AnalyticsSender* _analyticsSender = nullptr;
  Game::IUserInputControl* _userInputControl = nullptr;
  Game::DrawingSingleTouchInputController _input;
};

}  // namespace App::Coloring
