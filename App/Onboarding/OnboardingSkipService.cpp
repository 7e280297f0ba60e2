#include "App/Onboarding/OnboardingSkipService.h"

#include "Toolkit/Alerts/Alert.h"

namespace App::Onboarding {

void OnboardingSkipService::Initialize() {
  _backButtonService.Subscribe(*this, &OnboardingSkipService::AskWhetherToSkip);
}

void OnboardingSkipService::Dispose() {
  _backButtonService.Unsubscribe(*this, &OnboardingSkipService::AskWhetherToSkip);
}

void OnboardingSkipService::AskWhetherToSkip() {
  const Delegate<> skip(*this, &OnboardingSkipService::SkipOnboarding);
  Toolkit::Alert(std::nullopt, _onboardingConfig.onboardingSkipTitleTerm.Text())
      .SetPositiveButton(_onboardingConfig.onboardingSkipButtonSkipTerm.Text(), skip)
      .SetNegativeButton(_onboardingConfig.onboardingSkipButtonCancelTerm.Text(), nullptr)
      .Show();
}

}  // namespace App::Onboarding
