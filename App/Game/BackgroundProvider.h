#pragma once
#include <memory>

#include "App/Shell/AsyncReactivePropertyHolder.h"
#include "Graphics/Sprite.h"

namespace App::Game {

using BackgroundProperty = Shell::AsyncReactivePropertyHolder<Engine::Shared<Engine::Sprite>>;

// The picture's own background, none for the usual one. The view that shows it makes the property.
class IBackgroundProvider {
 public:
  std::shared_ptr<BackgroundProperty> Background;
  virtual ~IBackgroundProvider() = default;
};

class BackgroundProvider : public IBackgroundProvider {};

}  // namespace App::Game
