#include "App/Modes/Scratch/Game/Cover/ScratchStageProgressChecker.h"

#include "Core/Time.h"

namespace App::Scratch {

void ScratchStageProgressChecker::OnUpdate() {
  const bool isFree = context->CoveredPart() < Threshold;
  _quietTime = isFree && !context->IsDrawingOnVisibleCanvasPart() ? _quietTime + Time::Delta() : 0;
  if (_quietTime < DelayAfterRelease) return;
  SetEnabled(false);
  OnCardScratched();
}

}  // namespace App::Scratch
