#include "App/Onboarding/OnboardingServices.h"

#include "App/Onboarding/OnboardingPageService.h"
#include "App/Onboarding/Pages/Pages.h"

namespace App::Onboarding {

void OnboardingServices::Configure(Scope::Builder& builder) {
  OnboardingView& view = ChooseView();
  if (auto* gate = ParentalGate::SumGate::FindExistingInstance()) builder.RegisterInstance(*gate);
  builder.Register<AnalyticsSenderHandler>();
  builder.Register<RotateScreenService>();
  builder.Register<OnboardingAnalytics>();
  builder.Register<OnboardingPageService>();
  builder.RegisterInstance(view.ViewInstances);
  builder.RegisterInstance(view._onboardingPagesConfig);
  builder.Register<OnboardingSkipService>();
  RegisterPages(builder, view);
}

OnboardingView& OnboardingServices::ChooseView() {
  const bool isTablet = Toolkit::DeviceKindFor::FirstQuestions() == Toolkit::DeviceKind::Tablet;
  _onboardingViewTablet->Object().SetActive(isTablet);
  _onboardingViewPhone->Object().SetActive(!isTablet);
  return isTablet ? *_onboardingViewTablet : *_onboardingViewPhone;
}

// In the order in which they appear.
void OnboardingServices::RegisterPages(Scope::Builder& builder, OnboardingView& view) {
  builder.RegisterInstance(*view._welcomePageView);
  builder.RegisterInstance(*view._yearsPageView);
  builder.RegisterInstance(*view._topicsPageView);
  builder.RegisterInstance(*view._notificationPageView);
  builder.Register<PageServices>();
  builder.Register<WelcomePage>().As<Page>();
  builder.Register<YearPage>().As<Page>();
  builder.Register<TopicsPage>().As<Page>();
  builder.Register<NotificationPage>().As<Page>();
}

}  // namespace App::Onboarding
