#pragma once
#include "App/Onboarding/OnboardingView.h"

namespace App::Onboarding {

// The services of the onboarding's scene, for the view that fits the device.
class OnboardingServices : public Component {
 public:
  Required<OnboardingView> onboardingViewPhone{*this, "onboardingViewPhone"};
  Required<OnboardingView> onboardingViewTablet{*this, "onboardingViewTablet"};

  void Configure(Scope::Builder& builder);

 private:
  OnboardingView& ChooseView();
  static void RegisterPages(Scope::Builder& builder, OnboardingView& view);
};

}  // namespace App::Onboarding
