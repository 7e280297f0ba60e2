#include "App/Modes/Mandala/Game/ChangeModeService.h"

namespace App::Mandala {

void ChangeModeService::Initialize() {
  _modeSetter.ChangeSetup(_chosen.IsMultiMode() ? _mode : _chosen.mode);
}

void ChangeModeService::Start() {
  if (!_chosen.IsMultiMode()) return;
  _changeButton.OnChangeModeClicked().Add(*this, &ChangeModeService::ChangeMode);
  _changeButton.icon->Show(_mode);
  _changeButton.Show(true);
}

void ChangeModeService::ChangeMode() {
  _mode = AllModes[(std::size_t(_mode) + 1) % std::size(AllModes)];
  _modeSetter.ChangeSetup(_mode);
  _changeButton.icon->Show(_mode);
  _analyticsSender.SendChangeCategoryMandalaGame(NameOf(_mode));
}

}  // namespace App::Mandala
