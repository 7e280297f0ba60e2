#include "App/Analytics/Attribution/ApplicationAnalytics.h"

namespace App::Analytics {

void CommonAnalyticsTracker::SendOnboardingCompleted(const Parameters& parameters) {
  for (IAnalyticsService* service : _services)
    if (auto* tracker = dynamic_cast<IApplicationAnalyticsTracker*>(service))
      tracker->SendOnboardingCompleted(parameters);
}

void CommonAnalyticsTracker::SendGameCompleted(const Parameters& parameters) {
  for (IAnalyticsService* service : _services)
    if (auto* tracker = dynamic_cast<IGameplayAnalyticsTracker*>(service))
      tracker->SendGameCompleted(parameters);
}

}  // namespace App::Analytics
