#pragma once
#include <string>

#include "App/Game/GameMode.h"
#include "Assets/TemplateReference.h"

namespace App::Game {

using namespace Engine;

// Which game the scene "Game" plays: menus choose, the scene asks.
class IGameplayProvider {
 public:
  virtual ~IGameplayProvider() = default;
  virtual void SetCurrentGameplayID(const std::string& id) = 0;  // a failure for an unknown one
  virtual TemplateReference GetCurrentGameplay() const = 0;      // none before the first choice
};

// The run's one. A choice stays until the next one.
class GameplaySequenceData : public IGameplayProvider {
 public:
  static GameplaySequenceData& Current() { return OfRun<GameplaySequenceData>(); }

  void SetCurrentGameplayID(const std::string& id) override;
  TemplateReference GetCurrentGameplay() const override;
  const GameMode& CurrentMode() const { return _mode; }  // an empty one before the first choice

 private:
  GameMode _mode;
};

}  // namespace App::Game
