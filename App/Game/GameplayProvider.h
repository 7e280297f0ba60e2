#pragma once
#include <string>

#include "App/Game/GameMode.h"
#include "Assets/TemplateReference.h"

namespace App::Game {

using namespace Engine;

// Which game the scene "Game" plays: menus choose, the scene asks. A choice stays until the next one.
class GameplaySequenceData {
 public:
  static GameplaySequenceData& Current() { return OfRun<GameplaySequenceData>(); }

  void SetCurrentGameplayID(const std::string& id);      // a failure for an unknown one
  TemplateReference GetCurrentGameplay() const;          // none before the first choice
  const GameMode& CurrentMode() const { return _mode; }  // an empty one before the first choice

 private:
  GameMode _mode;
};

}  // namespace App::Game
