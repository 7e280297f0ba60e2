#include "App/Game/GameplayProvider.h"

namespace App::Game {

void GameplaySequenceData::SetCurrentGameplayID(const std::string& id) {
  const GameMode* mode = GameModes::Current().Find(id);
  if (!mode) throw Failure("there is no game \"" + id + "\"");
  _mode = *mode;
}

TemplateReference GameplaySequenceData::GetCurrentGameplay() const {
  return _mode.id.empty() ? TemplateReference() : TemplateReference(_mode.id + "Gameplay");
}

}  // namespace App::Game
