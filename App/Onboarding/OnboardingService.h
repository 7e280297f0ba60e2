#pragma once
#include "App/Preferences/SharedPreferences.h"
#include "Storage/Preferences.h"

namespace App::Onboarding {

class IOnboardingService {
 public:
  virtual ~IOnboardingService() = default;
  virtual bool IsShown() const = 0;
  virtual bool IsNeedToShow() const = 0;
  virtual void MarkAsShown() = 0;
};

// New children are greeted once, in their first session.
class OnboardingService : public IOnboardingService {
 public:
  explicit OnboardingService(const SharedPreferences& values) : _values(values) {}

  bool IsShown() const override { return Engine::Preferences::Current().GetInt(ShownKey) == 1; }
  bool IsNeedToShow() const override { return _values.SessionCount() <= 1 && !IsShown(); }
  void MarkAsShown() override { Engine::Preferences::Current().SetAtOnce(ShownKey, 1); }

 private:
  static constexpr const char* ShownKey = "Onboarding_IsShown";

  const SharedPreferences& _values;
};

}  // namespace App::Onboarding
