#pragma once
#include "App/ThenColor/ColoringStage.h"

namespace App::ThenColor {

// The mode's own stage, then colouring; starting over leads back:
//
// 1. The child does what the mode is about.
// 2. When that is done the tools slide in.
// 3. Starting over photographs the picture, clears it, enters the first stage below the photograph and turns
//    that away like a page.
class GameStagesStateMachine : public Tracked, public IInitializable {
 public:
  GameStagesStateMachine(FirstStage& firstStage, ColoringStage& coloringStage)
      : _firstStage(firstStage), _coloringStage(coloringStage) {}

  void Initialize() override {
    _firstStage.onCompleted.Add(*this, &GameStagesStateMachine::SetColoringStage);
    _coloringStage.onCleared.Add(*this, &GameStagesStateMachine::SetFirstStage);
    _coloringStage.onUncovered.Add(*this, &GameStagesStateMachine::TellUncovered);
  }

  void SetFirstStage() { ChangeStage(_firstStage); }
  void SetColoringStage() { ChangeStage(_coloringStage); }
  void ClearProgress() { _currentStage->ClearProgress(); }
  void TellUncovered() { _firstStage.OnUncovered(); }
  bool IsColoring() const { return _currentStage == &_coloringStage; }

 private:
  void ChangeStage(IGameStage& stage) {
    if (_currentStage) _currentStage->OnExit();
    _currentStage = &stage;
    stage.OnEnter();
  }

  FirstStage& _firstStage;
  ColoringStage& _coloringStage;
  IGameStage* _currentStage = nullptr;
};

}  // namespace App::ThenColor
