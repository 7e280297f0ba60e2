#include "App/Modes/StarsDrawing/Game/Flow/GameState.h"

namespace App::StarsDrawing {

void GameState::Start(int step) {
  _currentStep = step;
  GameStepStarted();
}

void GameState::StartLevel() {
  GameLevelStarted();
  Start(0);
}

void GameState::AutoComplete() {
  GameLevelStarted();
  for (_currentStep = 0; _currentStep < int(_levelData->GameSteps.size()); ++_currentStep) AutoCompleteStep();
  _currentStep = -1;
  AutoCompleteFinished();
}

void GameState::RestartLevel() {
  GameLevelRestarted();
  Start(0);
}

void GameState::NextGameStep() {
  if (_currentStep < 0) return;
  GameStepCompleted();
  if (_currentStep + 1 < int(_levelData->GameSteps.size())) return Start(_currentStep + 1);
  AllGameStepsCompleted();
}

void GameState::PreviousGameStep() {
  if (_currentStep <= 0) return;
  ReturnToPreviousStep();
  Start(_currentStep - 1);
}

void GameState::ResetCurrentGameStep() {
  if (_currentStep < 0) return;
  ResetCurrentStep();
  Start(_currentStep);
}

}  // namespace App::StarsDrawing
