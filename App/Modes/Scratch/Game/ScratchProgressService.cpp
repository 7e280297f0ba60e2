#include "App/Modes/Scratch/Game/ScratchProgressService.h"

#include "Storage/Preferences.h"

namespace App::Scratch {

bool ScratchProgressService::IsScratchStageCompleted() const {
  return Preferences::Current().GetInt(StageKey()) == 1;
}

void ScratchProgressService::SaveScratchStageCompleted() {
  Preferences::Current().SetInt(StageKey(), 1);
  _isCardModifiedInSession = true;
  IsBrandBoostShowed = false;
}

void ScratchProgressService::ClearProgress() {
  _isCardModifiedInSession = false;
  PictureProgress::ClearProgress();
}

// The previous icon is the one from before this visit, however often the visit is saved.
Task<> ScratchProgressService::Save() {
  Menus::CardProgressUpdatedStateChecker().SetProgressUpdated(_content.FileName());
  if (!std::exchange(_isPreviousIconKept, true)) _saves.SetCurrentIconAsPrevious();
  _isCardModifiedInSession = false;
  co_await PictureProgress::Save();
}

}  // namespace App::Scratch
