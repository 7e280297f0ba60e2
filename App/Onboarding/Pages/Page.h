#pragma once
#include "App/Onboarding/OnboardingAnalytics.h"
#include "App/Onboarding/OnboardingView.h"
#include "App/Sounds/CommonSounds.h"
#include "Async/Task.h"
#include "Core/Event.h"

namespace App::Onboarding {

struct PageServices {
  const OnboardingViewInstances& viewInstances;
  OnboardingAnalytics& analytics;
  Sounds::CommonSounds& sounds;

  PageServices(const OnboardingViewInstances& viewInstances, OnboardingAnalytics& analytics,
               Sounds::CommonSounds& sounds)
      : viewInstances(viewInstances), analytics(analytics), sounds(sounds) {}
};

// One page of the onboarding.
class Page : public Tracked {
 public:
  Event<> onNextPage;  // it is done: answered or skipped

  virtual void Initialize() = 0;
  virtual Task<> EnablePageAsync(CancellationToken token) = 0;
  Task<> DisablePageAsync(CancellationToken token);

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
