#pragma once
#include "App/Modes/Scratch/Game/Stages/ColoringStage.h"
#include "App/Modes/Scratch/Game/Stages/ScratchStage.h"

namespace App::Scratch {

// Scratching, then colouring; starting over leads back:
//
// 1. The cover lies over the picture. What the finger takes away stays away.
// 2. When the character is free the rest bursts off, and the tools slide in.
// 3. Starting over photographs the picture, clears it, lays a new cover over it and turns the photograph
//    away like a page.
class GameStagesStateMachine : public Tracked, public IInitializable {
 public:
  GameStagesStateMachine(ScratchStage& scratchStage, ColoringStage& coloringStage)
      : _scratchStage(scratchStage), _coloringStage(coloringStage) {}

  void Initialize() override {
    _scratchStage.OnCompleted.Add(*this, &GameStagesStateMachine::SetColoringStage);
    _coloringStage.OnCleared.Add(*this, &GameStagesStateMachine::SetScratchStage);
  }

  void SetScratchStage() { ChangeStage(_scratchStage); }
  void SetColoringStage() { ChangeStage(_coloringStage); }
  void ClearProgress() { _currentStage->ClearProgress(); }
  bool IsScratching() const { return _currentStage == &_scratchStage; }

 private:
  void ChangeStage(IGameStage& stage) {
    if (_currentStage) _currentStage->OnExit();
    _currentStage = &stage;
    stage.OnEnter();
  }

  ScratchStage& _scratchStage;
  ColoringStage& _coloringStage;
  IGameStage* _currentStage = nullptr;
};

}  // namespace App::Scratch
