#include "App/ThenColor/ThenColorProgress.h"

#include "App/Menus/CardsGallery/CardProgressUpdatedStateChecker.h"

namespace App::ThenColor {

void ThenColorProgress::SaveFirstStageCompleted() {
  KeepFirstStageCompleted();
  _isCardModifiedInSession = true;
  SaveProgressAsync().Forget();
}

void ThenColorProgress::ClearProgress() {
  _isCardModifiedInSession = false;
  PictureProgress::ClearProgress();
}

// The previous icon is the one from before this visit, however often the visit is saved.
Task<> ThenColorProgress::Save() {
  Menus::CardProgressUpdatedStateChecker(_mode.saves).SetProgressUpdated(FileName());
  if (!std::exchange(_isPreviousIconKept, true)) _canvas.KeepIconAsPrevious();
  co_await PictureProgress::Save();
  _isCardModifiedInSession = false;
}

}  // namespace App::ThenColor
