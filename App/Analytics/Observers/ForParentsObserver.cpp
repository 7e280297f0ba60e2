#include "App/Analytics/Observers/ForParentsObserver.h"

#include "App/ParentSettings/ParentsAreaEvents.h"

namespace App::Analytics {

ForParentsObserver::ForParentsObserver(StatServer::AnalyticsSender& analyticsSender)
    : _analyticsSender(analyticsSender) {
  auto& events = ParentSettings::ParentsAreaEvents::Current();
  events.OnLinkClicked.Add(*this, &ForParentsObserver::HandleLinkClicked);
  events.OnForParentsOpen.Add(analyticsSender, &StatServer::AnalyticsSender::TrackForParentsOpen);
  events.OnForParentsClose.Add(analyticsSender, &StatServer::AnalyticsSender::TrackForParentsClose);
}

void ForParentsObserver::HandleLinkClicked(const std::string& linkId, const std::string&) {
  if (linkId == "terms") _analyticsSender.TrackTermsOfUseClick();
  if (linkId == "privacy") _analyticsSender.TrackPrivacyPolicyClick();
}

}  // namespace App::Analytics
