#pragma once
#include "App/Onboarding/Pages/PageView.h"
#include "Text/Localization.h"
#include "UI/Canvas.h"

namespace App::Onboarding {

// What the back key asks.
struct OnboardingPagesConfig {
  LocalizedString OnboardingSkipTitleTerm{"onboarding-skip-title"};
  LocalizedString OnboardingSkipButtonSkipTerm{"onboarding-skip-button-skip"};
  LocalizedString OnboardingSkipButtonCancelTerm{"onboarding-skip-button-cancel"};
};

struct OnboardingViewInstances {
  Ref<UI::Canvas> OnboardingCanvas;
};

// All pages, laid out for one kind of device.
class OnboardingView : public Component {
 public:
  Required<WelcomePageView> _welcomePageView{*this, "_welcomePageView"};
  Required<YearsPageView> _yearsPageView{*this, "_yearsPageView"};
  Required<TopicsPageView> _topicsPageView{*this, "_topicsPageView"};
  Required<NotificationPageView> _notificationPageView{*this, "_notificationPageView"};
  OnboardingPagesConfig _onboardingPagesConfig;
  OnboardingViewInstances ViewInstances;
};

}  // namespace App::Onboarding
