#include "App/Painting/Progress/CanvasProgress.h"

#include "App/Shell/Constants.h"
#include "Async/Waits.h"
#include "Painting/PaintingState.h"

namespace App::Painting {

Task<> CanvasProgress::LoadProgress(CancellationToken token) {
  co_await _progressService.LoadProgressAsync(token);
  isLoaded_ = true;
}

Task<> CanvasProgress::SaveOnLeaving() {
  if (!HasChanges()) co_return;
  co_await Delay(0.25);
  co_await SaveProgressAsync();
}

// Before its load the canvas is empty, and must not replace what was saved.
bool CanvasProgress::HasChanges() const { return isLoaded_ && PaintingState::Current().HasChanges(); }

Task<> CanvasProgress::Save() {
  PrepareForSnapshot(_canvas.PaitablesContainer());
  Constants::IsPaintSaved() = true;
  co_await _progressService.SaveProgressAsync({});
}

void CanvasProgress::ClearProgress() {
  PaintingState::Current().ClearAll();
  _progressService.ClearProgress();
}

}  // namespace App::Painting
