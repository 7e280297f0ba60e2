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
  _isCardModifiedInSession = false;
  return PictureProgress::Save();
}

void ThenColorProgress::NoteUnsaved() {
  _isCardModifiedInSession = true;
  PictureProgress::NoteUnsaved();
}

}  // namespace App::ThenColor
