#pragma once
#include "App/BackButton/BackButtonService.h"
#include "App/Onboarding/OnboardingView.h"

namespace App::Onboarding {

// The back key asks whether to skip the rest.
class OnboardingSkipService : public Tracked, public IInitializable, public IDisposable {
 public:
  OnboardingSkipService(const OnboardingPagesConfig& onboardingConfig,
                        BackButton::BackButtonService& backButtonService)
      : _onboardingConfig(onboardingConfig), _backButtonService(backButtonService) {}

  Event<> onSkipButtonPressed;

  void Initialize() override;
  void Dispose() override;
  void AskWhetherToSkip();
  void SkipOnboarding() { onSkipButtonPressed(); }

 private:
  const OnboardingPagesConfig& _onboardingConfig;
  BackButton::BackButtonService& _backButtonService;
};

}  // namespace App::Onboarding
