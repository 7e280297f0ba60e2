#include "App/Analytics/Observers/ForParentsObserver.h"

#include "App/ParentSettings/ParentsAreaEvents.h"

namespace App::Analytics {

ForParentsObserver::ForParentsObserver(StatServer::StatServerSender& analyticsSender)
    : _analyticsSender(analyticsSender) {
  auto& events = ParentSettings::ParentsAreaEvents::Current();
  events.onLinkClicked.Add(*this, &ForParentsObserver::HandleLinkClicked);
  events.onForParentsOpen.Add(analyticsSender, &StatServer::StatServerSender::TrackForParentsOpen);
  events.onForParentsClose.Add(analyticsSender, &StatServer::StatServerSender::TrackForParentsClose);
}

void ForParentsObserver::HandleLinkClicked(const std::string& linkId, const std::string&) {
  if (linkId == "terms") _analyticsSender.TrackTermsOfUseClick();
  if (linkId == "privacy") _analyticsSender.TrackPrivacyPolicyClick();
}

}  // namespace App::Analytics
