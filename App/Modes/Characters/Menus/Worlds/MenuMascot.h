#pragma once
#include "Audio/SoundEvent.h"
#include "Skeleton/SkeletonGraphic.h"
#include "UI/UI.h"

namespace App::Characters {

using namespace Engine;

// The mascot of a menu: says hello, waits, gets bored, and has fun when it is tapped.
class MenuMascot : public Component, public IPointerClickHandler {
 public:
  static constexpr double SecondsOfAnIdle = 5;

  Required<UI::SkeletonGraphic> objectSkeleton{*this, "objectSkeleton"};
  SoundEvent helloClip{"Sounds/MascotHello"}, tapClip{"Sounds/MascotTap"};

  void Hello();
  void Fun();
  void EnableAnimationTouch(bool enable) { objectSkeleton->isTouchable = enable; }

  void OnStart() override { Hello(); }
  void OnPointerClick(PointerEvent&) override { Fun(); }
  void OnDestroyed() override { _source.Cancel(); }

 private:
  Task<> PlayThenIdle(std::string animation, CancellationToken token);
  Task<> Idles(CancellationToken token);

  CancellationSource _source;
};

// Stands on the lower edge of the screen.
void AddMascot(UI::Parent screen);

}  // namespace App::Characters
