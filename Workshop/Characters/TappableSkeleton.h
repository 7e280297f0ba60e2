#pragma once
#include "Input/Handlers.h"
#include "Skeleton/SkeletonAnimation.h"

namespace Workshop {

// A character of the world that does something when it is tapped, and rests otherwise.
class TappableSkeleton : public Engine::Component, public Engine::IPointerClickHandler {
 public:
  std::string idleKey = "idle", actionKey = "action";
  bool soundTap = false;  // by the object's ClickSound

  void OnStart() override;
  void OnPointerClick(Engine::PointerEvent&) override;
  virtual void PlayTapSound();

 private:
  void PlayIdle();

  Engine::Ref<Engine::SkeletonAnimation> _skeletonAnimation;
  bool _isPlaying = false;
};

}  // namespace Workshop
