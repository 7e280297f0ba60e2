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
      : name_(std::move(name)), view_(view.Object()), services_(services) {}

  void ReportOpen() { services_.analytics.SendEventOnPageOpen(name_); }
  Task<> SlideIn(PageView& view, CancellationToken token);
  void Play(SoundEvent& sound) { services_.sounds.PlaySound(sound); }
  void PlayTap() { services_.sounds.PlaySound_ChooseTap(); }
  void SkipPage();

  OnboardingAnalytics& Analytics() { return services_.analytics; }

 private:
  std::string name_;  // in the statistics
  Ref<SceneObject> view_;
  PageServices& services_;
};

}  // namespace App::Onboarding
