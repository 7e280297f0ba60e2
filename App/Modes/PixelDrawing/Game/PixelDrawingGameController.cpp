#include "App/Modes/PixelDrawing/Game/PixelDrawingGameController.h"

#include "App/Shell/SavedPaintFlag.h"
#include "Async/Waits.h"

namespace App::PixelDrawing {

Task<> PixelDrawingGameController::InitializeAsync(CancellationToken token) {
  co_await GameController::InitializeAsync(token);
  _mascot->SpawnView();
  _painter->onPainted.Add(*_progress, &ProgressService::NoteChange);
  _painter->onSaveDue.Add(*this, &PixelDrawingGameController::SaveProgress);
  _painter->onComplete.Add(*this, &PixelDrawingGameController::HandleComplete);
  _clearProgress->onClearPressed.Add(*this, &PixelDrawingGameController::ClearPicture);
  _palette->onColorSelected.Add(*_highlighter, &InputHighlighter::TurnOnBacklightingOnTiles);
  _hints->onPlayerIdle.Add(*_highlighter, &InputHighlighter::ReactToIncorrectPress);

  const PixelDrawingCardData& card = _chosen->Data();
  _board->Open(*card.DrawingSprite(), _saveService->LoadImage(card.FileName()));
  _mascot->KeepRightOf(_data->Size() / 2);
  _waves->Initialize(!_data->IsFinished());
  _mascot->hasMascotVisited = _data->IsFinished();
}

Task<> PixelDrawingGameController::HandleGameLoopAsync(CancellationToken) {
  SendStart();
  TellServer("game-start");
  _userInputControl->EnableInteraction();
  ShowBoard(_source.Token()).Forget();
  co_return;
}

Task<> PixelDrawingGameController::ShowBoard(CancellationToken token) {
  _data->Restore();
  _input->StartInputLoop();
  if (_data->IsFinished()) co_return HandleComplete();
  _hints->StartInputLoop();
  _palette->LoadButtons(_board->Signs());
  co_await _paintAnimator->PlayPaintAnimation(token);
  _palette->ShowPalette();
  co_await Delay(double(_config->restoreSelectionDelay), token);
  _palette->RestoreSelectionIfNeeded();
}

void PixelDrawingGameController::SaveProgress() {
  _progress->SaveProgressAsync().Forget();
  TellServer("game-complete");
}

void PixelDrawingGameController::HandleComplete() {
  SavedPaintFlag::IsPaintSaved() = true;
  _hints->StopInputLoop();
  _waves->Enable();
  PlayFinalAnimation(_source.Restart()).Forget();
  CompleteGame();
}

void PixelDrawingGameController::CompleteGame() {
  if (_data->IsFinished() && _data->saved.isRecentlyPainted) GameController::CompleteGame();
  TellServer("game-complete");
}

Task<> PixelDrawingGameController::PlayFinalAnimation(CancellationToken token) {
  co_await _waves->PlayFinalWave(token);
  co_await _mascot->ShowMascotOnce(token);
  _clearProgress->ShowClearButton();
}

Task<> PixelDrawingGameController::ReplayAsync(CancellationToken token) {
  _clearProgress->HideClearButton();
  _mascot->hasMascotVisited = false;
  _input->StopInputLoop();
  _waves->Reset();
  _data->DeleteProgress();
  _progress->NoteChange();
  SaveProgress();
  co_await _paintAnimator->PlayDisappearAnimation(token);
  co_await ShowBoard(token);
}

void PixelDrawingGameController::Dispose() {
  _source.Cancel();
  _saveService->isExitedGameplay = true;
}

}  // namespace App::PixelDrawing
