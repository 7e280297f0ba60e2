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
  builder.RegisterInstance(view.viewInstances);
  builder.RegisterInstance(view.onboardingPagesConfig);
  builder.Register<OnboardingSkipService>();
  RegisterPages(builder, view);
}

OnboardingView& OnboardingServices::ChooseView() {
  const bool isTablet = Toolkit::DeviceKindFor::FirstQuestions() == Toolkit::DeviceKind::Tablet;
  onboardingViewTablet->Object().SetActive(isTablet);
  onboardingViewPhone->Object().SetActive(!isTablet);
  return isTablet ? *onboardingViewTablet : *onboardingViewPhone;
}

// In the order in which they appear.
void OnboardingServices::RegisterPages(Scope::Builder& builder, OnboardingView& view) {
  builder.RegisterInstance(*view.welcomePageView);
  builder.RegisterInstance(*view.yearsPageView);
  builder.RegisterInstance(*view.topicsPageView);
  builder.RegisterInstance(*view.notificationPageView);
  builder.Register<PageServices>();
  builder.Register<WelcomePage>().As<Page>();
  builder.Register<YearPage>().As<Page>();
  builder.Register<TopicsPage>().As<Page>();
  builder.Register<NotificationPage>().As<Page>();
}

}  // namespace App::Onboarding
