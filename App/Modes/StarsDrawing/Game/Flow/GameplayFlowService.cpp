#include "App/Modes/StarsDrawing/Game/Flow/GameplayFlowService.h"

#include "App/Shell/SavedPaintFlag.h"
#include "Async/Waits.h"

namespace App::StarsDrawing {

void GameplayFlowService::OnCreated() {
  using Flow = GameplayFlowService;
  gameState.GameLevelStarted.Add(*this, &Flow::Enter<InitializationState>);
  gameState.GameStepStarted.Add(*this, &Flow::Enter<DrawingState>);
  gameState.GameStepCompleted.Add(*this, &Flow::Enter<StepCompletedState>);
  gameState.AllGameStepsCompleted.Add(*eyes, &EyesWatchService::Final);
  gameState.AllGameStepsCompleted.Add(*this, &Flow::Enter<FinalAnimationState>);
  gameState.AllGameStepsCompleted.Add(*this, &Flow::SaveProgress);
  gameState.AutoCompleteStep.Add(*this, &Flow::Enter<AutoCompletingState>);
  gameState.AutoCompleteFinished.Add(*this, &Flow::Enter<FinalAnimationState>);
  gameState.AutoCompleteFinished.Add(*this, &Flow::SaveMissingFiles);

  gameState.ResetCurrentStep.Add(*this, &Flow::ClearStep);
  gameState.ReturnToPreviousStep.Add(*this, &Flow::ClearStepAndPrevious);
  gameState.GameLevelRestarted.Add(*this, &Flow::ClearAllSteps);

  gameState.GameLevelStarted.Add(*transition, &StepTransitionService::SubscribeCollider);
  gameState.GameLevelRestarted.Add(*transition, &StepTransitionService::SubscribeCollider);
  gameState.AllGameStepsCompleted.Add(*transition, &StepTransitionService::UnSubscribeCollider);
  gameState.AutoCompleteFinished.Add(*transition, &StepTransitionService::UnSubscribeCollider);
  transition->StepFilled.Add(gameState, &GameState::NextGameStep);
}

void GameplayFlowService::ChangeState(std::shared_ptr<IGameplayState> state) {
  if (_currentState) _currentState->OnExit();
  _currentState = std::move(state);
  _currentState->OnEnter();
}

void GameplayFlowService::Begin(std::shared_ptr<StarsInitData> level) {
  LevelData = std::move(level);
  SaveData = _progress->LoadProgress();
  gameState.SetGameLevel(LevelData);
  if (SaveData) return gameState.AutoComplete();
  gameState.StartLevel();
  character->SetupInitialState();
}

void GameplayFlowService::SetColor(ColorConfig& color) {
  items->CurrentColor = &color;
  trail->SetColor(color);
}

void GameplayFlowService::UndoStep() {
  if (transition->IsTransitionInProgress() || lines->AreGone()) return;
  transition->CancelRequest();
  lines->GetFillAmount() > 0 ? gameState.ResetCurrentGameStep() : gameState.PreviousGameStep();
}

void GameplayFlowService::ClearStep() {
  items->ResetCurrentGameStep();
  lines->ResetLines();
  character->HideSkeletonPart(gameState.CurrentStep().Slot);
}

void GameplayFlowService::ClearStepAndPrevious() {
  ClearStep();
  items->ResetCurrentGameStep();
}

void GameplayFlowService::ClearAllSteps() {
  items->ResetItems();
  lines->ResetLines();
  for (const GameStepData& step : LevelData->GameSteps) character->HideSkeletonPart(step.Slot);
  character->HideFinalHiddenParts();
}

void GameplayFlowService::SaveProgress() {
  _progress->SaveProgress(character->Object());
  SavedPaintFlag::IsPaintSaved() = true;
}

Task<> GameplayFlowService::ClearProgress() {
  SaveData.reset();
  _progress->ClearProgress();
  animation->StopAnimation();
  co_await At(Phase::LateUpdates, Lifetime());
  gameState.RestartLevel();
}

}  // namespace App::StarsDrawing
