#include "App/Game/ChosenMode.h"

namespace App::Game {

void ChosenMode::Choose(const std::string& id) {
  const GameMode* mode = GameModes::Current().Find(id);
  if (!mode) throw Failure("there is no game \"" + id + "\"");
  _mode = *mode;
  goesOn = false;
}

TemplateReference ChosenMode::Gameplay() const {
  return _mode.id.empty() ? TemplateReference() : TemplateReference(_mode.id + "Gameplay");
}

}  // namespace App::Game
