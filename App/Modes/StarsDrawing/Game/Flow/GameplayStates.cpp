#include "App/Modes/StarsDrawing/Game/Flow/GameplayStates.h"

#include "App/Modes/StarsDrawing/Game/Flow/GameplayFlowService.h"
#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "Core/Time.h"

namespace App::StarsDrawing {
namespace {

// What is traced lies above the rest of the character.
constexpr int PartOrder = 600, DecorOrder = 602, LinesOrder = 604, StarsOrder = 609, FinalDecorOrder = 1000;
constexpr int StarsAbovePart = 9;

constexpr float StepMargin = 1.45f, FinalMargin = 1.2f;
constexpr Rect WholeCharacter{-5.7f, -4.6f, 11.4f, 11.4f};  // with room for the highest jump
constexpr double BetweenDances = 1;                         // seconds, at least

}  // namespace

void InitializationState::OnEnter() {
  _flow.character->CreateLevelView(*_flow.LevelData);
  _flow.animation->SetLevelData(*_flow.LevelData);
  _flow.OnDrawingStateStarted();
}

void DrawingState::OnEnter() {
  _flow.lines->LineSegmentErased.Add(*this, &DrawingState::OnLineSegmentErased);
  _flow.lines->LineSegmentsErased.Add(*_flow.items, &SkyStars::OnCurveSegmentsErased);
  DrawStepAsync(_source.Token()).Forget();
}

void DrawingState::OnExit() {
  _source.Cancel();
  _flow.lines->LineSegmentErased.Remove(*this, &DrawingState::OnLineSegmentErased);
  _flow.lines->LineSegmentsErased.Remove(*_flow.items, &SkyStars::OnCurveSegmentsErased);
}

Task<> DrawingState::DrawStepAsync(CancellationToken token) {
  const GameStepData& step = _flow.gameState.CurrentStep();
  const PathGenerationData path = _flow.items->SpawnItemsForStep(step, StarsOrder);
  const Rect bounds = _flow.lines->SpawnLinesForStep(path, LinesOrder);
  const float focusTime = StarTracingConfig::Current().CameraFocusTime;
  _flow.input->DelayInput(focusTime);
  co_await _flow.camera->Focus(bounds, StepMargin, focusTime);
  token.ThrowIfCancelled();
  _flow.lines->AppearLines();
  _flow.items->WakeUp();
  _flow.character->ShowCompletedState();
  _flow.character->ShowDecor(DecorOrder);
  _flow.character->ShowSkeletonPart(step.Slot, PartOrder);
}

void DrawingState::OnLineSegmentErased(int star, Vec2 position) {
  _flow.items->OnCurveSegmentErased(star);
  _flow.trail->UpdatePosition(position);
}

void StepCompletedState::OnEnter() {
  const std::string& slot = _flow.gameState.CurrentStep().Slot;
  _flow.character->ResetSkeletonPartSortingOrder(slot);
  _flow.items->SetSortingOrder(_flow.character->GetDefaultSortingOrder(slot) + StarsAbovePart);
}

void AutoCompletingState::OnEnter() {
  const GameStepData& step = _flow.gameState.CurrentStep();
  const int order = _flow.character->GetDefaultSortingOrder(step.Slot);
  _flow.character->ShowSkeletonPart(step.Slot, order);
  _flow.items->SpawnItemsForStep(step, order + StarsAbovePart);
  _flow.items->AutoFillSegmentsFromSaveData(*_flow.SaveData);
}

void FinalAnimationState::OnEnter() {
  _flow.character->ShowFinalHiddenParts();
  _flow.character->ShowDecor(FinalDecorOrder);
  _flow.OnGameFinished();
  _flow.camera->Focus(WholeCharacter, FinalMargin, StarTracingConfig::Current().CameraFocusFinalTime)
      .Forget();
  _flow.input->OnPointerDownEvent.Add(*this, &FinalAnimationState::ClickOnCompleteImageHandler);
  _flow.animation->PlayAnimation();
}

void FinalAnimationState::OnExit() {
  _flow.input->OnPointerDownEvent.Remove(*this, &FinalAnimationState::ClickOnCompleteImageHandler);
}

void FinalAnimationState::ClickOnCompleteImageHandler() {
  _flow.OnRestartFinalAnimation();
  if (Time::Now() - _lastClickTime <= BetweenDances) return;
  _lastClickTime = Time::Now();
  _flow.animation->PlayAnimation();
}

}  // namespace App::StarsDrawing
