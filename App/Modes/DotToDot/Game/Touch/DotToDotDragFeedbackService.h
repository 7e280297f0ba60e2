#pragma once
#include "App/Modes/DotToDot/Game/Touch/DotToDotHighlighterProvider.h"
#include "App/Modes/DotToDot/Game/Touch/VibrationService.h"

namespace App::DotToDot {

// How the dots answer the finger.
class DotToDotDragFeedbackService {
 public:
  DotToDotDragFeedbackService(DotToDotHighlighterProvider& highlighter, VibrationService& vibration)
      : _highlighterProvider(highlighter), _vibrationService(vibration) {}

  void WrongDotTouched();
  void DotPressed(DotPoint& dot);
  // The first dot leans towards the second one, as long as nobody pulls.
  void ShowWaiting(DotPoint& start, DotPoint& end);
  // Both stretch to the finger, and the second one swells.
  void ShowDragging(DotPoint& start, DotPoint& end, Vec2 finger);
  void Stop(DotPoint& start, DotPoint& end);

 private:
  DotToDotHighlighterProvider& _highlighterProvider;
  VibrationService& _vibrationService;
};

}  // namespace App::DotToDot
