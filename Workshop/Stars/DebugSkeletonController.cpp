#include "Workshop/Stars/DebugSkeletonController.h"

namespace Workshop {
namespace {

using namespace App::StarsDrawing;

constexpr int LinesAbovePart = 4, StarsAbovePart = 9, DecorOrder = 200;

}  // namespace

Task<> DebugSkeletonController::StartAsync(CancellationToken token) {
  _contentService->SetCardData(shown);
  _level = co_await _cardDataProvider->GetInitDataAsync(token);
  character->CreateLevelView(*_level);
  character->ShowCompletedState();
  character->ShowDecor(DecorOrder);
  animation->SetLevelData(*_level);
  for (const GameStepData& step : _level->GameSteps) Lay(step);
  // What a save doesn't know looks like the star before it: one makes all of them white.
  items->AutoFillSegmentsFromSaveData({.BoneKeyToColor = {{CardSaveData::KeyOf(0, 0), White}}});
  ShowItems();
}

void DebugSkeletonController::Lay(const GameStepData& step) {
  const int order = character->GetDefaultSortingOrder(step.Slot);
  const PathGenerationData path = items->SpawnItemsForStep(step, order + StarsAbovePart);
  SceneObject& line = lines->AddChild(
      step.Slot, [this](SceneObject& object) { object.AddComponent<LinesService>().input = *noInput; });
  line.Get<LinesService>().SpawnLinesForStep(path, order + LinesAbovePart);
  line.Get<LinesService>().AppearLines();
}

void DebugSkeletonController::Show(SceneObject& container) {
  if (!_level) return;
  animation->StopAnimation();
  for (const GameStepData& step : _level->GameSteps)
    character->ShowSkeletonPart(step.Slot, character->GetDefaultSortingOrder(step.Slot));
  for (SceneObject* one : {&items->Object(), &*lines}) one->SetActive(one == &container);
}

void DebugSkeletonController::ShowItems() { Show(items->Object()); }
void DebugSkeletonController::ShowLines() { Show(*lines); }

void DebugSkeletonController::PlayAnimation() {
  ShowItems();
  if (_level) animation->PlayAnimation();
}

}  // namespace Workshop
