#pragma once
#include "Motion/ObjectTweens.h"
#include "Scene/Component.h"

namespace App::Onboarding {

// Grows to its size whenever it appears.
class PopsUp : public Engine::Component {
 public:
  float from = 0;
  float delay = 0;

  void OnEnabled() override {
    Place().SetLocalScale(from);
    Engine::ScaleTo(Object(), 1, 0.35f).Delay(delay).Ease(Engine::Ease::OutBack);
  }
  void OnDisabled() override { Engine::KillTweens(Object()); }
};

}  // namespace App::Onboarding
