#pragma once
#include "App/Modes/StarsDrawing/Game/CameraService.h"
#include "App/Modes/StarsDrawing/Game/Character/AnimationPlayer.h"
#include "App/Modes/StarsDrawing/Game/Character/EyesWatchService.h"
#include "App/Modes/StarsDrawing/Game/Flow/GameState.h"
#include "App/Modes/StarsDrawing/Game/Flow/GameplayStates.h"
#include "App/Modes/StarsDrawing/Game/Flow/StepTransitionService.h"
#include "App/Modes/StarsDrawing/Game/Stars/SkyStars.h"
#include "App/Modes/StarsDrawing/Game/Stars/StarGlowService.h"

namespace App::StarsDrawing {

// A picture from its first star to its dance:
//
// 1. The character is built and cut into its steps (InitializationState).
// 2. A step is traced (DrawingState). Undoing clears it, or goes back to the one before.
// 3. Enough of it is traced, the rest completes itself (StepTransitionService): the next one follows
//    (StepCompletedState).
// 4. After the last one the whole character dances, and the picture is saved (FinalAnimationState).
//
// One that was finished before is put together at once (AutoCompletingState), and dances.
class GameplayFlowService : public Component {
 public:
  Event<> OnDrawingStateStarted, OnGameFinished, OnRestartFinalAnimation;

  Required<CharacterPartsView> character{*this, "character"};
  Required<InputCollider> input{*this, "input"};
  Required<LinesService> lines{*this, "lines"};
  Required<SkyStars> items{*this, "items"};
  Required<CameraService> camera{*this, "camera"};
  Required<EyesWatchService> eyes{*this, "eyes"};
  Required<StarGlowService> trail{*this, "trail"};
  Required<StepTransitionService> transition{*this, "transition"};
  Required<AnimationPlayer> animation{*this, "animation"};

  GameState gameState;
  std::shared_ptr<StarsInitData> LevelData;
  std::optional<CardSaveData> SaveData;  // of a picture that was finished before

  void Begin(std::shared_ptr<StarsInitData> level);
  void UndoStep();
  Task<> ClearProgress();
  void SetColor(ColorConfig& color);

  void OnCreated() override;

 private:
  template <class State>
  void Enter() {
    ChangeState(MakeTracked<State>(*this));
  }
  void ChangeState(std::shared_ptr<IGameplayState> state);

  void ClearStep();
  void ClearStepAndPrevious();
  void ClearAllSteps();
  void SaveProgress();
  void SaveMissingFiles() {
    if (SaveData) _progress->SaveMissingFiles(*SaveData, character->Object());
  }

  Needs<StarsDrawingProgressService> _progress{*this};
  std::shared_ptr<IGameplayState> _currentState;
};

}  // namespace App::StarsDrawing
