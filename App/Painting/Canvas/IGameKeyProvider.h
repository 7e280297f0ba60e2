#pragma once
#include <string>

#include "App/Game/GameMode.h"

namespace App::Painting {

struct IGameKeyProvider {
  virtual ~IGameKeyProvider() = default;
  virtual std::string GameKey() const = 0;  // names the mode's save folder and begins its preference keys
};

class ModeGameKeyProvider : public IGameKeyProvider {
 public:
  explicit ModeGameKeyProvider(const Game::GameMode& mode) : _mode(mode) {}
  std::string GameKey() const override { return _mode.saves; }

 private:
  const Game::GameMode& _mode;
};

}  // namespace App::Painting
