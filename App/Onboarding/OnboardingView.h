#pragma once
#include "App/Onboarding/Pages/PageView.h"
#include "Text/Localization.h"
#include "UI/Canvas.h"

namespace App::Onboarding {

// What the back key asks.
struct OnboardingPagesConfig {
  LocalizedString onboardingSkipTitleTerm{"onboarding-skip-title"};
  LocalizedString onboardingSkipButtonSkipTerm{"onboarding-skip-button-skip"};
  LocalizedString onboardingSkipButtonCancelTerm{"onboarding-skip-button-cancel"};
};

struct OnboardingViewInstances {
  Ref<UI::Canvas> onboardingCanvas;
};

// All pages, laid out for one kind of device.
class OnboardingView : public Component {
 public:
  Required<WelcomePageView> welcomePageView{*this, "welcomePageView"};
  Required<YearsPageView> yearsPageView{*this, "yearsPageView"};
  Required<TopicsPageView> topicsPageView{*this, "topicsPageView"};
  Required<NotificationPageView> notificationPageView{*this, "notificationPageView"};
  OnboardingPagesConfig onboardingPagesConfig;
  OnboardingViewInstances viewInstances;
};

}  // namespace App::Onboarding
