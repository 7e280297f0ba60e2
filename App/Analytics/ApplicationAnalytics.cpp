#include "App/Analytics/ApplicationAnalytics.h"

#include "App/Analytics/SendToService.h"

namespace App::Analytics {

void CommonAnalyticsTracker::SendOnboardingCompleted(const Parameters& parameters) {
  for (IAnalyticsService* service : services_)
    if (auto* tracker = dynamic_cast<IApplicationAnalyticsTracker*>(service))
      tracker->SendOnboardingCompleted(parameters);
}

void CommonAnalyticsTracker::SendGameCompleted(const Parameters& parameters) {
  for (IAnalyticsService* service : services_)
    if (auto* tracker = dynamic_cast<IGameplayAnalyticsTracker*>(service))
      tracker->SendGameCompleted(parameters);
}

void AppsFlyerAnalyticsService::SendOnboardingCompleted(const Parameters&) {
  SendToService("AppsFlyer", "af_onboarding_completed");
}

void AppsFlyerAnalyticsService::SendGameCompleted(const Parameters&) {
  SendToService("AppsFlyer", "af_game_completed");
}

}  // namespace App::Analytics
