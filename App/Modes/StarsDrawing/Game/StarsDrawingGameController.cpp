#include "App/Modes/StarsDrawing/Game/StarsDrawingGameController.h"

namespace App::StarsDrawing {

Task<> StarsDrawingGameController::InitializeAsync(CancellationToken token) {
  co_await GameController::InitializeAsync(token);
  _mascotVisitController->SpawnView();
  _level = co_await _initDataProvider->GetInitDataAsync(token);
  token.ThrowIfCancelled();
  Subscribe();
}

void StarsDrawingGameController::Subscribe() {
  flow->OnStepStarted.Add(*this, &StarsDrawingGameController::UpdateUndoButton);
  flow->OnGameFinished.Add(*this, &StarsDrawingGameController::CompleteGame);
  flow->OnRestartFinalAnimation.Add(*this, &StarsDrawingGameController::SendRestartAnimationAnalyticsEvent);
  flow->animation->OnAnimationFullComplete.Add(*this, &StarsDrawingGameController::OnAnimationFullComplete);
  _view->_undoButton->OnClick.Add(*this, &StarsDrawingGameController::OnUndoClickHandler);
  _view->_colorPaletteView->ColorUpdated.Add(*flow, &GameplayFlowService::SetColor);
  _clearProgressService->OnClearPressed.Add(*this, &StarsDrawingGameController::OnClearClickHandler);
}

Task<> StarsDrawingGameController::HandleGameLoopAsync(CancellationToken) {
  SendStartEvents();
  flow->SetColor(_view->_colorPaletteView->Color());
  _view->ShowUIForDrawingState();
  flow->Begin(_level);
  _userInputControl->EnableInteraction();
  return Engine::Finished();
}

void StarsDrawingGameController::SendStartEvents() {
  _analyticsSender->TryIncrementUniqueImages(AnalyticsName(), "key_stars_image_started_",
                                             "key_unique_stars_images_count_started");
  SendStart();
  TellServer("game-start");
}

// Also when it was finished before; then only the host doesn't count it again.
void StarsDrawingGameController::CompleteGame() {
  _isFinished = true;
  _mascotVisitController->HasMascotVisited = flow->SaveData.has_value();
  if (!flow->SaveData) GameController::CompleteGame();
  TellServer("game-complete");
  _analyticsSender->TryIncrementUniqueImages(AnalyticsName(), "key_stars_image_finished_",
                                             "key_unique_stars_images_count_finished");
  _view->HideButtons();
}

void StarsDrawingGameController::OnUndoClickHandler() {
  _commonSounds->PlaySound_UndoTap();
  flow->UndoStep();
}

void StarsDrawingGameController::OnClearClickHandler() {
  _isFinished = _mascotVisitController->HasMascotVisited = false;
  flow->ClearProgress().Forget();
  _view->ShowUIForDrawingState();
}

Task<> StarsDrawingGameController::ShowMascot(CancellationToken token) {
  co_await _mascotVisitController->ShowMascotOnce(token);
  if (_isFinished) _clearProgressService->ShowClearButton();
}

void StarsDrawingGameController::SendRestartAnimationAnalyticsEvent() {
  _analyticsSender->SendSceneRelatedEvent("ds_animation_anim_clicked", {{"image", AnalyticsName()}});
}

}  // namespace App::StarsDrawing
