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
  explicit OnboardingService(const PPValues& values) : _values(values) {}

  const BoolSavedPrefsValue& IsShown() const override { return _isShown; }
  bool IsNeedToShow() const override { return _values.SessionCount <= 1 && !_isShown; }
  void MarkAsShown() override { _isShown.Value(true); }

 private:
  const PPValues& _values;
  BoolSavedPrefsValue _isShown{"Onboarding_IsShown", false};
};

}  // namespace App::Onboarding
