#pragma once
#include "App/Sounds/CommonSounds.h"
#include "Core/Time.h"
#include "Input/Handlers.h"
#include "Scene/Component.h"

namespace App::Sounds {

// On a menu's scroll view: a whoosh when the child flicks the list.
class ScrollMovingSoundPlayer : public Component, public IBeginDragHandler, public IEndDragHandler {
 public:
  static constexpr double MaxDragTimeToPlaySound = 0.3;
  static constexpr float MinDistanceToPlaySound = 150;  // pixels

  void OnBeginDrag(PointerEvent&) override { _beginTime = Time::RealNow(); }
  void OnEndDrag(PointerEvent& event) override {
    if (Time::RealNow() - _beginTime > MaxDragTimeToPlaySound) return;
    if (Distance(event.pressPosition, event.position) < MinDistanceToPlaySound) return;
    _commonSounds->PlaySound_MenuWhoosh();
  }

 private:
  Engine::Needs<CommonSounds> _commonSounds{*this};
  double _beginTime = 0;
};

}  // namespace App::Sounds
