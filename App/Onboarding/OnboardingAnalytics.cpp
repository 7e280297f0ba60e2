#include "App/Onboarding/OnboardingAnalytics.h"

#include "Scene/Scenes.h"

namespace App::Onboarding {

bool OnboardingAnalytics::CanSendEvent() const {
  return Engine::Scenes::Current().ActiveName() == "Onboarding";
}

void OnboardingAnalytics::SendEventOnPageOpen(const std::string& pageName) {
  if (!CanSendEvent()) return;
  _analyticsSender.onboardingPageName = pageName;
  _previousPage = pageName;
  _analyticsSender.HandleSceneLoaded(pageName);
}

void OnboardingAnalytics::SendEventOnPageClose(const std::string& pageName) {
  if (CanSendEvent()) _analyticsSender.HandleSceneUnloaded(pageName, _previousPage);
}

void OnboardingAnalytics::SendEventYearsSelected(int years) {
  _analyticsSender.SendEvent("ds_age_selected", {{"onboarding_age", std::to_string(years)}});
}

void OnboardingAnalytics::SendEventTopicsSelected(const std::vector<std::string>& topics) {
  std::string names;
  for (const std::string& topic : topics) names += (names.empty() ? "" : ", ") + topic;
  _analyticsSender.SendEvent("ds_topic_selected", {{"onboarding_topics", names}});
}

}  // namespace App::Onboarding
