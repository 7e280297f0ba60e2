#pragma once
#include "App/Modes/StarsDrawing/Game/Lines/LinesService.h"

namespace App::StarsDrawing {

// Finishes what the child has begun: once enough of a line is traced and the finger is lifted, it waits a
// moment for it to come back, then fills in the rest.
class StepTransitionService : public Component {
 public:
  Event<> StepFilled;  // the line is gone, and all stars shine

  Required<InputCollider> input{*this, "input"};
  Required<LinesService> lines{*this, "lines"};

  bool IsTransitionInProgress() const { return _isTransitionInProgress; }
  void CancelRequest() { _isTransitionRequested = false; }

  // While something is traced.
  void SubscribeCollider();
  void UnSubscribeCollider();

  void OnFixedStep() override;

 private:
  void OnPointerUp();
  Task<> CompleteTransition(CancellationToken token);

  float _transitionTimer = 0;  // seconds left
  bool _isTransitionRequested = false;
  bool _isTransitionInProgress = false;
};

}  // namespace App::StarsDrawing
