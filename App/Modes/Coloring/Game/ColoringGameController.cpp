#include "App/Modes/Coloring/Game/ColoringGameController.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Painting/PaintingState.h"

namespace App::Coloring {

void ColoringGameController::Initialize() {
  const std::string image = _contentService->Data().AnalyticsName();
  _analyticsSender->SendStartColoringGameEvent(image);
  _mmpAnalyticsSender->SendEvent(
      "game-start",
      {{"image_id", image},
       {"game_id", Analytics::GetDrawingAnalyticsSceneName(_gameStateService->CurrentState())}});
  Subscribe();
}

void ColoringGameController::Subscribe() {
  _view->OnBackBtnClick.Add(*this, &ColoringGameController::ReturnToMenu);
  _view->OnUndoBtnClick.Add(*this, &ColoringGameController::UndoStep);
  _view->OnClearProgressClick.Add(*this, &ColoringGameController::ClearProgress);
  _input.OnRelease.Add(*this, &ColoringGameController::HandleRelease);
  _backButtonService->Subscribe(*this, &ColoringGameController::ReturnToMenu);
}

void ColoringGameController::Unsubscribe() {
  _view->OnBackBtnClick.Remove(*this, &ColoringGameController::ReturnToMenu);
  _view->OnUndoBtnClick.Remove(*this, &ColoringGameController::UndoStep);
  _view->OnClearProgressClick.Remove(*this, &ColoringGameController::ClearProgress);
  _input.OnRelease.Remove(*this, &ColoringGameController::HandleRelease);
  _backButtonService->Unsubscribe(*this, &ColoringGameController::ReturnToMenu);
}

Task<> ColoringGameController::InitializeAsync(CancellationToken token) {
  co_await GameplaySequenceBase::InitializeAsync(token);
  co_await _configurationService->ConfigureAsync(token);
  _input.Initialize();
  _toolDataHolder->PrepareShinesAsync().Forget();
}

Task<> ColoringGameController::AppearAsync(CancellationToken token) {
  co_await _view->SpawnCardView(_contentService->Data().Template(), token);
  _layerSelection->UpdateMask(_view->GetBackgroundMask());
  for (const auto& paintable : _paintableCanvasProvider->Paintables()) paintable->Activate();
  co_await _progress->LoadProgress(token);
  _paintablesPreparer->Prepare();
}

Task<> ColoringGameController::HandleGameLoopAsync(CancellationToken token) {
  _userInputControl->EnableInteraction();
  _toolDataHolder->ChooseData();
  _toolsSizeProvider->ToolSize().SetValue(StartToolSizeValue);
  _toolSwitchService->ShowColoringAsync(token, Tools::PackType::Standard).Forget();
  co_return;
}

void ColoringGameController::UndoStep() {
  _commonSounds->PlaySound_UndoTap();
  PaintingState::Current().UndoAll();
}

void ColoringGameController::ReturnToMenu() {
  GameplaySequenceBase::ReturnToMenu();
  _commonSounds->PlaySound_WhooshZoomIn();
  _analyticsSender->SendStopColoringGameEvent(_contentService->Data().AnalyticsName());
  SwitchToMenuMusic();
  Unsubscribe();
  _sceneTransitionService->LoadScene("ColoringMenu", nullptr, [this] { return _progress->SaveOnLeaving(); }).Forget();
}

}  // namespace App::Coloring
