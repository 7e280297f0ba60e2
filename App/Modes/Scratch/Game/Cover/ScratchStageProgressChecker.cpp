#include "App/Modes/Scratch/Game/Cover/ScratchStageProgressChecker.h"

#include "Core/Time.h"

namespace App::Scratch {

void ScratchStageProgressChecker::OnUpdate() {
  _quietTime = IsFree() && !context->IsScratching() ? _quietTime + Time::Delta() : 0;
  if (_quietTime >= DelayAfterRelease) TellNow();
}

void ScratchStageProgressChecker::TellNow() {
  if (!IsEnabled() || !IsFree()) return;
  SetEnabled(false);
  onCardScratched();
}

}  // namespace App::Scratch
