#include "App/Modes/StarsDrawing/Game/Flow/StepTransitionService.h"

#include "App/Modes/StarsDrawing/Game/StarsConfigs.h"
#include "Core/Finally.h"
#include "Core/Time.h"

namespace App::StarsDrawing {

void StepTransitionService::SubscribeCollider() {
  input->OnPointerDownEvent.Add(*this, &StepTransitionService::CancelRequest);
  input->OnPointerUpEvent.Add(*this, &StepTransitionService::OnPointerUp);
}

void StepTransitionService::UnSubscribeCollider() {
  input->OnPointerDownEvent.Remove(*this, &StepTransitionService::CancelRequest);
  input->OnPointerUpEvent.Remove(*this, &StepTransitionService::OnPointerUp);
}

void StepTransitionService::OnPointerUp() {
  const StarTracingConfig& config = StarTracingConfig::Current();
  const float filled = lines->GetFillAmount();
  if (_isTransitionInProgress || filled < config.FillThresholdBeforeAutoFill) return;
  _isTransitionRequested = true;
  _transitionTimer = filled >= 1 ? config.DelayAfterWholeLine : config.DelayNoInputBeforeAutoFill;
}

void StepTransitionService::OnFixedStep() {
  if (!_isTransitionRequested) return;
  _transitionTimer -= float(Time::FixedStep);
  if (_transitionTimer <= 0) CompleteTransition(Lifetime()).Forget();
}

Task<> StepTransitionService::CompleteTransition(CancellationToken token) {
  _isTransitionRequested = false;
  _isTransitionInProgress = true;
  const Finally end([this] { _isTransitionInProgress = false; });
  lines->AutofillLines();
  co_await lines->OnLastLineErased(token);
  StepFilled();
}

}  // namespace App::StarsDrawing
