#pragma once
#include "Async/Task.h"

namespace App::StarsDrawing {

using namespace Engine;

class GameplayFlowService;

// A part of the game, made anew each time it begins. GameplayFlowService tells when.
class IGameplayState : public Tracked {
 public:
  explicit IGameplayState(GameplayFlowService& flow) : _flow(flow) {}
  virtual void OnEnter() = 0;
  virtual void OnExit() {}

 protected:
  GameplayFlowService& _flow;
};

// The character is built; nothing of it can be seen yet.
class InitializationState : public IGameplayState {
 public:
  using IGameplayState::IGameplayState;
  void OnEnter() override;
};

// The camera glides to a part of the character. Then its line and sleeping stars appear over its dark shape,
// and fingers wake them.
class DrawingState : public IGameplayState {
 public:
  using IGameplayState::IGameplayState;
  void OnEnter() override;
  void OnExit() override;

 private:
  Task<> DrawStepAsync(CancellationToken token);
  void OnLineSegmentErased(int star, Vec2 position);

  CancellationSource _source;
};

// The part takes its place within the character, its stars right above it.
class StepCompletedState : public IGameplayState {
 public:
  using IGameplayState::IGameplayState;
  void OnEnter() override;
};

// A part as it was when the picture was finished.
class AutoCompletingState : public IGameplayState {
 public:
  using IGameplayState::IGameplayState;
  void OnEnter() override;
};

// The whole character appears and dances, and again when it is tapped.
class FinalAnimationState : public IGameplayState {
 public:
  using IGameplayState::IGameplayState;
  void OnEnter() override;
  void OnExit() override;

 private:
  void ClickOnCompleteImageHandler();

  double _lastClickTime = 0;
};

}  // namespace App::StarsDrawing
