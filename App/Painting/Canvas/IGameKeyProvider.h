#pragma once
#include <string>

namespace App::Painting {

struct IGameKeyProvider {
  virtual ~IGameKeyProvider() = default;
  virtual std::string GameKey() const = 0;  // names the mode's save folder and begins its preference keys
};

}  // namespace App::Painting
