#pragma once
#include "App/Shell/AwaitableValue.h"
#include "Graphics/SpriteRenderer.h"

namespace App::Characters {

using namespace Engine;

// What lies behind a character while it is drawn; none: the usual ground.
class BackgroundProvider {
 public:
  Shell::AwaitableValue<Shared<Sprite>> background;
};

// On the ground's object: shows there what the provider holds.
class BackgroundView : public Component {
 public:
  void OnCreated() override;

 private:
  Task<> Follow();

  Needs<BackgroundProvider> _backgroundProvider{*this};
};

}  // namespace App::Characters
