#pragma once
#include "Core/Ref.h"
#include "Scene/Component.h"

namespace App::Menus {

// Gathers points until parents are asked to rate the app.
class RateUs : public Engine::Component {
 public:
  static Engine::Ref<RateUs>& instance();  // none until the first one has started

  int GetScore() const;
  void SetScore(int score);
  void IncreamentScore(int increment) { SetScore(GetScore() + increment); }

  void OnStart() override;
};

}  // namespace App::Menus
