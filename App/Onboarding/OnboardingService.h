#pragma once
#include "App/Preferences/SharedPreferences.h"
#include "Storage/Preferences.h"

namespace App::Onboarding {

// New children are greeted once, in their first session.
class OnboardingService {
 public:
  explicit OnboardingService(const SharedPreferences& values) : _values(values) {}

  bool IsShown() const { return Engine::Preferences::Current().GetInt(ShownKey) == 1; }
  bool IsNeedToShow() const { return _values.SessionCount() <= 1 && !IsShown(); }
  void MarkAsShown() { Engine::Preferences::Current().SetAtOnce(ShownKey, 1); }

 private:
  static constexpr const char* ShownKey = "Onboarding_IsShown";

  const SharedPreferences& _values;
};

}  // namespace App::Onboarding
