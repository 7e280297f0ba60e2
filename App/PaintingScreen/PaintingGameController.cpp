#include "App/PaintingScreen/PaintingGameController.h"

#include "App/Tools/Brushes/RehearseTools.h"
#include "Painting/PaintingState.h"

namespace App::PaintingScreen {

void PaintingGameController::Initialize() {
  GameController::Initialize();
  _view->onUndoButtonClick.Add(*this, &PaintingGameController::UndoStep);
  _view->onClearProgressClick.Add(*this, &PaintingGameController::ClearProgress);
  _input.onRelease.Add(*this, &PaintingGameController::HandleRelease);
  if (!StartsWhenPlayable()) SendGameStart();
}

void PaintingGameController::SendGameStart() {
  SendStart();
  TellServer("game-start");
}

Task<> PaintingGameController::InitializeAsync(CancellationToken token) {
  co_await GameController::InitializeAsync(token);
  _tools->AddTools();
  _toolDataHolder->PrepareShinesAsync().Forget();
}

Task<> PaintingGameController::AppearAsync(CancellationToken token) {
  co_await ShowPictureAsync(token);
  for (const auto& paintable : _canvas->Surfaces()) paintable->Activate();
  co_await _progress->LoadProgress(token);
}

Task<> PaintingGameController::HandleGameLoopAsync(CancellationToken token) {
  co_await Tools::RehearseToolsAsync(Object(), token);
  _userInputControl->EnableInteraction();
  _toolSize->SetValue(StartToolSizeValue);
  ShowTools(token).Forget();
}

Task<> PaintingGameController::ShowTools(CancellationToken token) {
  co_await _toolSwitchService->ShowColoringAsync(token);
  if (StartsWhenPlayable()) SendGameStart();
}

void PaintingGameController::UndoStep() {
  _commonSounds->PlaySound_UndoTap();
  PaintingState::Current().Undo();
}

}  // namespace App::PaintingScreen
