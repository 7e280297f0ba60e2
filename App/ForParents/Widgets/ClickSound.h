#pragma once
#include <functional>

#include "Scene/Component.h"

namespace App::ForParents {

struct ClickSounds {
  std::string soundClick = "Sounds/Click";
};

// Clicks, on a button by itself. What should only happen after the click was heard is its callback; of
// several that wait at once the first one counts.
class ClickSound : public Engine::Component {
 public:
  using Callback = std::function<void()>;

  ClickSounds uiSounds;

  void PlayClickSound(Callback onFinish = nullptr);

  void OnStart() override;

 private:
  void End();

  Callback _clickCallback;
  bool _isPlaying = false;
};

}  // namespace App::ForParents
