#include "App/PaintingScreen/PaintingGameController.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Painting/PaintingState.h"

namespace App::PaintingScreen {

void PaintingGameController::Initialize() {
  if (!StartsWhenPlayable()) SendGameStart();
  Subscribe();
}

void PaintingGameController::SendGameStart() {
  SendStart();
  _mmpAnalyticsSender->SendEvent(
      "game-start",
      {{"image_id", AnalyticsName()},
       {"game_id", Analytics::GetDrawingAnalyticsSceneName(_gameStateService->CurrentState())}});
}

void PaintingGameController::Subscribe() {
  _view->OnBackBtnClick.Add(*this, &PaintingGameController::ReturnToMenu);
  _view->OnUndoBtnClick.Add(*this, &PaintingGameController::UndoStep);
  _view->OnClearProgressClick.Add(*this, &PaintingGameController::ClearProgress);
  _input.OnRelease.Add(*this, &PaintingGameController::HandleRelease);
  _backButtonService->Subscribe(*this, &PaintingGameController::ReturnToMenu);
}

void PaintingGameController::Unsubscribe() {
  _view->OnBackBtnClick.Remove(*this, &PaintingGameController::ReturnToMenu);
  _view->OnUndoBtnClick.Remove(*this, &PaintingGameController::UndoStep);
  _view->OnClearProgressClick.Remove(*this, &PaintingGameController::ClearProgress);
  _input.OnRelease.Remove(*this, &PaintingGameController::HandleRelease);
  _backButtonService->Unsubscribe(*this, &PaintingGameController::ReturnToMenu);
}

Task<> PaintingGameController::InitializeAsync(CancellationToken token) {
  co_await GameplaySequenceBase::InitializeAsync(token);
  co_await _configurationService->ConfigureAsync(token);
  _input.Initialize();
  _toolDataHolder->PrepareShinesAsync().Forget();
}

Task<> PaintingGameController::AppearAsync(CancellationToken token) {
  co_await ShowPictureAsync(token);
  for (const auto& paintable : _paintableCanvasProvider->Paintables()) paintable->Activate();
  co_await _progress->LoadProgress(token);
  _paintablesPreparer->Prepare();
}

Task<> PaintingGameController::HandleGameLoopAsync(CancellationToken token) {
  _userInputControl->EnableInteraction();
  _toolDataHolder->ChooseData();
  _toolsSizeProvider->ToolSize().SetValue(StartToolSizeValue);
  ShowTools(token).Forget();
  co_return;
}

Task<> PaintingGameController::ShowTools(CancellationToken token) {
  co_await _toolSwitchService->ShowColoringAsync(token, Tools::PackType::Standard);
  if (StartsWhenPlayable()) SendGameStart();
}

void PaintingGameController::UndoStep() {
  _commonSounds->PlaySound_UndoTap();
  PaintingState::Current().UndoAll();
}

void PaintingGameController::ReturnToMenu() {
  GameplaySequenceBase::ReturnToMenu();
  _commonSounds->PlaySound_WhooshZoomIn();
  SendStop();
  SwitchToMenuMusic();
  Unsubscribe();
  _sceneTransitionService->LoadScene(MenuScene(), nullptr, [this] { return _progress->SaveOnLeaving(); })
      .Forget();
}

}  // namespace App::PaintingScreen
