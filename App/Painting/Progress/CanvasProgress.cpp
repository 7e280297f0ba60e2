#include "App/Painting/Progress/CanvasProgress.h"

#include <algorithm>

#include "App/Shell/Constants.h"
#include "Async/Waits.h"
#include "Painting/PaintingState.h"

namespace App::Painting {

Task<> CanvasProgress::LoadProgress(CancellationToken token) {
  const auto before = Versions();
  co_await _progressService.LoadProgressAsync(token);
  for (const auto& surface : _canvas.Paintables()) surface->ExecuteCommands();
  if (Versions() == before) _blank = before;
  _isLoaded = true;
}

Task<> CanvasProgress::SaveOnLeaving() {
  if (!HasChanges()) co_return;
  co_await Delay(0.25);
  co_await SaveForTheLastTime();
}

// Before its load the canvas is empty, and must not replace what was saved. Surfaces that the mode has
// switched off belong to the picture, too.
bool CanvasProgress::HasNewPaint() const {
  return _isLoaded &&
         std::ranges::any_of(_canvas.Paintables(), [](const auto& surface) { return surface->HasChanges(); });
}

std::vector<std::uint64_t> CanvasProgress::Versions() const {
  std::vector<std::uint64_t> versions;
  for (const auto& surface : _canvas.Paintables()) versions.push_back(surface->Version());
  return versions;
}

// What was saved and then undone, down to the first stroke, leaves nothing behind.
Task<> CanvasProgress::Save() {
  if (!IsWorthSavingBlank() && Versions() == _blank) {
    _progressService.ClearProgress();
    for (const auto& surface : _canvas.Paintables()) surface->MarkSaved();
    co_return;
  }
  PrepareForSnapshot(_canvas.PaitablesContainer());
  Constants::IsPaintSaved() = true;
  co_await _progressService.SaveProgressAsync({});
}

Image CanvasProgress::TakeSnapshot() {
  PrepareForSnapshot(_canvas.PaitablesContainer());
  return _progressService.TakeSnapshot();
}

void CanvasProgress::ClearProgress() {
  PaintingState::Current().ClearAll();
  _blank = Versions();
  _progressService.ClearProgress();
}

}  // namespace App::Painting
