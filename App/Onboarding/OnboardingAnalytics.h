#pragma once
#include <string>
#include <vector>

#include "App/Analytics/AnalyticsSender.h"
#include "Injection/Roles.h"

namespace App::Onboarding {

// Tells the statistics what happens on the pages.
class OnboardingAnalytics {
 public:
  explicit OnboardingAnalytics(Analytics::AnalyticsSender& analyticsSender)
      : _analyticsSender(analyticsSender) {}

  void SendEventOnPageOpen(const std::string& pageName);
  void SendEventOnPageClose(const std::string& pageName);
  void SendEventNextButton() { _analyticsSender.SendButtonEvent("btn_onboarding_next"); }
  void SendEventSkipButton() { _analyticsSender.SendButtonEvent("btn_onboarding_skip"); }
  void SendEventYearsSelected(int years);
  void SendEventTopicsSelected(const std::vector<std::string>& topics);

  // Pages are only reported while the onboarding is the active scene.
  bool CanSendEvent() const;

 private:
  Analytics::AnalyticsSender& _analyticsSender;
  std::string _previousPage = "intro";
};

// The pages report themselves, so the scene as a whole doesn't.
class AnalyticsSenderHandler : public Engine::IInitializable {
 public:
  explicit AnalyticsSenderHandler(Analytics::AnalyticsSender& analyticsSender)
      : _analyticsSender(analyticsSender) {}

  void Initialize() override { _analyticsSender.IgnoreNextSceneLoadEvents(); }

 private:
  Analytics::AnalyticsSender& _analyticsSender;
};

}  // namespace App::Onboarding
