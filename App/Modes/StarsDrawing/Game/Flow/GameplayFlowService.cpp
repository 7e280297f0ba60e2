#include "App/Modes/StarsDrawing/Game/Flow/GameplayFlowService.h"

#include <limits>

#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Async/Waits.h"

namespace App::StarsDrawing {
namespace {

// What is traced lies above the rest of the character.
constexpr int PartOrder = 600, DecorOrder = 602, LinesOrder = 604, StarsOrder = 609, FinalDecorOrder = 1000;
constexpr int StarsAbovePart = 9;

constexpr float StepMargin = 1.45f, FinalMargin = 1.2f;
constexpr Rect WholeCharacter{-5.7f, -4.6f, 11.4f, 11.4f};  // with room for the highest jump
constexpr double BetweenDances = 1;                         // seconds, at least
constexpr double Never = std::numeric_limits<double>::infinity();

}  // namespace

void GameplayFlowService::Begin(std::shared_ptr<StarsInitData> level) {
  _level = std::move(level);
  SaveData = _progress->LoadProgress();
  character->CreateLevelView(*_level);
  animation->SetLevelData(*_level);
  lines->LineSegmentErased.Add(*this, &GameplayFlowService::WakeStar);
  input->OnPointerDownEvent.Add(*this, &GameplayFlowService::HandleFingerDown);
  input->OnPointerUpEvent.Add(*this, &GameplayFlowService::HandleFingerUp);
  if (SaveData) return ShowFinished();
  character->SetupInitialState();
  PlayFrom(0);
}

void GameplayFlowService::PlayFrom(std::size_t step) { PlayAsync(step, _course.Restart()).Forget(); }

Task<> GameplayFlowService::PlayAsync(std::size_t firstStep, CancellationToken token) {
  items->KeepSteps(firstStep);
  for (_step = firstStep; _step < _level->GameSteps.size(); ++_step) {
    OnStepStarted();
    co_await Trace(_level->GameSteps[_step], token);
  }
  eyes->Final();
  Dance();
  _progress->SaveProgress(character->Object());
  SavedPaintFlag::IsPaintSaved() = true;
}

Task<> GameplayFlowService::Trace(const GameStepData& step, CancellationToken token) {
  _completesAt = Never;
  const float focusTime = StarTracingConfig::Current().CameraFocusTime;
  const Rect bounds = lines->SpawnLinesForStep(items->SpawnItemsForStep(step, StarsOrder), LinesOrder);
  input->DelayInput(focusTime);
  co_await camera->Focus(bounds, StepMargin, focusTime);
  token.ThrowIfCancelled();
  ShowLine(step);
  while (!IsCompleting()) co_await NextFrame(token);
  items->OnCurveSegmentsErased();
  co_await lines->OnLastLineErased(token);
  character->ResetSkeletonPartSortingOrder(step.Slot);
  items->SetSortingOrder(character->GetDefaultSortingOrder(step.Slot) + StarsAbovePart);
}

void GameplayFlowService::ShowLine(const GameStepData& step) {
  lines->AppearLines();
  items->WakeUp();
  character->ShowCompletedState();
  character->ShowDecor(DecorOrder);
  character->ShowSkeletonPart(step.Slot, PartOrder);
}

void GameplayFlowService::Dance() {
  character->ShowFinalHiddenParts();
  character->ShowDecor(FinalDecorOrder);
  OnGameFinished();
  camera->Focus(WholeCharacter, FinalMargin, StarTracingConfig::Current().CameraFocusFinalTime).Forget();
  animation->PlayAnimation();
}

void GameplayFlowService::DanceAgain() {
  OnRestartFinalAnimation();
  if (Time::Now() - _lastDance <= BetweenDances) return;
  _lastDance = Time::Now();
  animation->PlayAnimation();
}

void GameplayFlowService::ShowFinished() {
  for (const GameStepData& step : _level->GameSteps) {
    const int order = character->GetDefaultSortingOrder(step.Slot);
    character->ShowSkeletonPart(step.Slot, order);
    items->SpawnItemsForStep(step, order + StarsAbovePart);
  }
  items->AutoFillSegmentsFromSaveData(*SaveData);
  _step = _level->GameSteps.size();
  Dance();
  _progress->SaveMissingFiles(*SaveData, character->Object());
}

void GameplayFlowService::HandleFingerDown() {
  if (_step == _level->GameSteps.size()) return DanceAgain();
  if (!IsCompleting()) _completesAt = Never;
}

void GameplayFlowService::HandleFingerUp() {
  const StarTracingConfig& config = StarTracingConfig::Current();
  const float filled = lines->GetFillAmount();
  if (IsCompleting() || filled < config.FillThresholdBeforeAutoFill) return;
  _completesAt = Time::Now() + (filled < 1 ? config.DelayNoInputBeforeAutoFill : config.DelayAfterWholeLine);
}

void GameplayFlowService::WakeStar(int star, Vec2 position) {
  items->OnCurveSegmentErased(star);
  trail->UpdatePosition(position);
}

void GameplayFlowService::SetColor(ColorConfig& color) {
  items->CurrentColor = &color;
  trail->SetColor(color);
}

// A step that is begun is cleared; from one that isn't it goes back to the one before.
void GameplayFlowService::UndoStep() {
  const bool isBegun = lines->GetFillAmount() > 0;
  if (IsCompleting() || (!isBegun && _step == 0)) return;
  character->HideSkeletonPart(_level->GameSteps[_step].Slot);
  PlayFrom(isBegun ? _step : _step - 1);
}

Task<> GameplayFlowService::ClearProgress() {
  SaveData.reset();
  _progress->ClearProgress();
  animation->StopAnimation();
  co_await At(Phase::LateUpdates, Lifetime());
  for (const GameStepData& step : _level->GameSteps) character->HideSkeletonPart(step.Slot);
  character->HideFinalHiddenParts();
  PlayFrom(0);
}

}  // namespace App::StarsDrawing
