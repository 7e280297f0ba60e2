#include "App/Modes/DotToDot/Game/Touch/DotToDotDragFeedbackService.h"

namespace App::DotToDot {

void DotToDotDragFeedbackService::WrongDotTouched() {
  _highlighterProvider.StartHighlight();
  _vibrationService.Vibrate_Error();
}

void DotToDotDragFeedbackService::DotPressed(DotPoint& dot) {
  _highlighterProvider.StopHighlight();
  dot.PlayPressAnimation();
}

void DotToDotDragFeedbackService::ShowWaiting(DotPoint& start, DotPoint& end) {
  start.elasticDot->PullTo(end.Center());
  end.elasticDot->StopPull();
  end.StopTargetPulse();
}

void DotToDotDragFeedbackService::ShowDragging(DotPoint& start, DotPoint& end, Vec2 finger) {
  start.elasticDot->PullTo(finger);
  end.elasticDot->PullTo(finger);
  end.StartTargetPulse();
}

void DotToDotDragFeedbackService::Stop(DotPoint& start, DotPoint& end) {
  start.elasticDot->StopPull();
  end.elasticDot->StopPull();
  end.StopTargetPulse();
}

}  // namespace App::DotToDot
