#pragma once
#include "App/Preferences/PPValues.h"

namespace App::Onboarding {

class IOnboardingService {
 public:
  virtual ~IOnboardingService() = default;
  virtual const BoolSavedPrefsValue& IsShown() const = 0;
  virtual bool IsNeedToShow() const = 0;
  virtual void MarkAsShown() = 0;
};

// New children are greeted once, in their first session.
class OnboardingService : public IOnboardingService {
 public:
  explicit OnboardingService(const PPValues& values) : values_(values) {}

  const BoolSavedPrefsValue& IsShown() const override { return isShown_; }
  bool IsNeedToShow() const override { return values_.SessionCount <= 1 && !isShown_; }
  void MarkAsShown() override { isShown_.Value(true); }

 private:
  const PPValues& values_;
  BoolSavedPrefsValue isShown_{"Onboarding_IsShown", false};
};

}  // namespace App::Onboarding
