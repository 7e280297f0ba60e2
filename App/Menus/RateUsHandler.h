#pragma once
#include "Injection/Roles.h"

namespace App::Menus {

// In a menu's scope: a visit after paintings were saved is worth one point, and each visit may ask for a
// rating.
class RateUsHandler : public Engine::IInitializable {
 public:
  static constexpr int FirstScore = 2, RepeatedScore = 20;

  void Initialize() override {
    SetIncrementRateUs();
    ShowRateUs();
  }
  void SetIncrementRateUs();
  void ShowRateUs();
};

}  // namespace App::Menus
