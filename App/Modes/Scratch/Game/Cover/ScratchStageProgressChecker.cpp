#include "App/Modes/Scratch/Game/Cover/ScratchStageProgressChecker.h"

#include "Core/Time.h"

namespace App::Scratch {

void ScratchStageProgressChecker::OnUpdate() {
  const bool isFree = context->CoveredPart() < Threshold;
  quietTime_ = isFree && !context->IsDrawingOnVisibleCanvasPart() ? quietTime_ + Time::Delta() : 0;
  if (quietTime_ < DelayAfterRelease) return;
  SetEnabled(false);
  OnCardScratched();
}

}  // namespace App::Scratch
