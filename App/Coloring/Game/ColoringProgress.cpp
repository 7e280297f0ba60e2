#include "App/Coloring/Game/ColoringProgress.h"

#include "App/Shell/Constants.h"
#include "Core/Log.h"
#include "Painting/PaintingState.h"
#include "Scene/AppEvents.h"

namespace App::Coloring {

void ColoringProgress::Initialize() {
  AppEvents::Current().paused.Add(*this, &ColoringProgress::SaveInBackground);
}

Task<> ColoringProgress::LoadProgress(CancellationToken token) {
  co_await _progressService.LoadProgressAsync(token);
  isLoaded_ = true;
}

Task<> ColoringProgress::SaveAfter(Task<> previous) {
  co_await previous;
  if (!isLoaded_ || !PaintingState::Current().HasChanges()) co_return;
  _view.PrepareStrokeToSnapshot(_canvas.PaitablesContainer());
  Constants::IsPaintSaved() = true;
  co_await TrySave();
}

Task<> ColoringProgress::TrySave() {
  try {
    co_await _progressService.SaveProgressAsync({});
  } catch (const Failure& failure) {
    Log::Error(std::string("the picture can't be saved: ") + failure.what());
    _popups.ShowAsync(Popups::PopupType::Other, {}).Forget();
  }
}

void ColoringProgress::ClearProgress() {
  PaintingState::Current().ClearAll();
  _progressService.ClearProgress();
}

}  // namespace App::Coloring
