#include "App/Game/GameplayProvider.h"

#include <algorithm>

namespace App::Game {

void GameplaySequenceData::SetCurrentGameplayID(const std::string& id) {
  const auto found = std::ranges::find(_gameplayCollection, id, &GameplayWithId::Id);
  if (found == _gameplayCollection.end()) throw Failure("there is no game \"" + id + "\"");
  _currentGameplay = found->Gameplay;
}

}  // namespace App::Game
