#pragma once
#include "App/Onboarding/OnboardingAnalytics.h"
#include "App/Onboarding/OnboardingView.h"
#include "App/Onboarding/Pages/IPage.h"
#include "App/Sounds/CommonSounds.h"

namespace App::Onboarding {

struct PageServices {
  const OnboardingViewInstances& viewInstances;
  OnboardingAnalytics& analytics;
  Sounds::CommonSounds& sounds;

  PageServices(const OnboardingViewInstances& viewInstances, OnboardingAnalytics& analytics,
               Sounds::CommonSounds& sounds)
      : viewInstances(viewInstances), analytics(analytics), sounds(sounds) {}
};

// What all pages do alike.
class Page : public IPage {
 public:
  Task<> DisablePageAsync(CancellationToken token) override;

 protected:
  Page(std::string name, Component& view, PageServices& services)
      : _name(std::move(name)), _view(view.Object()), _services(services) {}

  void ReportOpen() { _services.analytics.SendEventOnPageOpen(_name); }
  Task<> SlideIn(PageView& view, CancellationToken token);
  void PlayTap() { _services.sounds.PlaySound_ChooseTap(); }
  void SkipPage();

  OnboardingAnalytics& Analytics() { return _services.analytics; }

 private:
  std::string _name;  // in the statistics
  Ref<SceneObject> _view;
  PageServices& _services;
};

}  // namespace App::Onboarding
