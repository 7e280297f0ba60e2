#pragma once
#include "App/Shell/AwaitableValue.h"
#include "Graphics/SpriteRenderer.h"

namespace App::PageDrawing {

using namespace Engine;

// What lies behind a character while it is drawn; none: the usual ground.
class IBackgroundProvider {
 public:
  virtual ~IBackgroundProvider() = default;
  Shell::AwaitableValue<Shared<Sprite>> Background;
};
class BackgroundProvider : public IBackgroundProvider {};

// On the ground's picture, which follows the provider.
class BackgroundView : public Component {
 public:
  void OnCreated() override;

 private:
  Task<> Follow();

  Needs<IBackgroundProvider> _backgroundProvider{*this};
};

}  // namespace App::PageDrawing
