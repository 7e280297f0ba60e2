#pragma once
#include "App/Modes/StarsDrawing/Content/StarsInitData.h"
#include "Core/Event.h"

namespace App::StarsDrawing {

// Which step of a picture is traced. It only tells what happens; GameplayFlowService lets it be seen.
class GameState : public Tracked {
 public:
  Event<> GameLevelStarted, GameLevelRestarted;
  Event<> GameStepStarted, GameStepCompleted, AllGameStepsCompleted;
  Event<> ReturnToPreviousStep, ResetCurrentStep;  // while it is still the current one
  Event<> AutoCompleteStep, AutoCompleteFinished;  // a picture that was finished before

  // Its steps may be found as late as in GameLevelStarted.
  void SetGameLevel(std::shared_ptr<const StarsInitData> level) { _levelData = std::move(level); }
  void StartLevel();
  void AutoComplete();
  void RestartLevel();

  void NextGameStep();
  void PreviousGameStep();
  void ResetCurrentGameStep();

  const GameStepData& CurrentStep() const { return _levelData->GameSteps.at(std::size_t(_currentStep)); }
  bool HasCompletedSteps() const { return _currentStep > 0; }

 private:
  void Start(int step);

  std::shared_ptr<const StarsInitData> _levelData;
  int _currentStep = -1;  // none
};

}  // namespace App::StarsDrawing
