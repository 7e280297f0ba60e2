#include "App/Modes/Scratch/Game/ScratchProgressService.h"

#include "Storage/Preferences.h"

namespace App::Scratch {

bool ScratchProgressService::IsScratchStageCompleted() const {
  return Preferences::Current().GetInt(StageKey()) == 1;
}

void ScratchProgressService::KeepFirstStageCompleted() { Preferences::Current().SetInt(StageKey(), 1); }

}  // namespace App::Scratch
