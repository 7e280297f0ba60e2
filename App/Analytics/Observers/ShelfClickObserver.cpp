#include "App/Analytics/Observers/ShelfClickObserver.h"

#include "App/Analytics/OutsideEvents.h"
#include "App/ParentSettings/ParentsAreaEvents.h"

namespace App::Analytics {

using OutsideEvents::SendEventWithLog;

ShelfClickObserver::ShelfClickObserver(StatServer::AnalyticsSender& analyticsSender)
    : _analyticsSender(analyticsSender) {
  auto& events = ParentSettings::ParentsAreaEvents::Current();
  events.OnShelfButtonShow.Add(analyticsSender, &StatServer::AnalyticsSender::TrackShelfImpression);
  events.OnShelfButtonClick.Add(*this, &ShelfClickObserver::HandleShelfButtonClick);
  events.OnShelfClosed.Add(analyticsSender, &StatServer::AnalyticsSender::TrackShelfClose);
  events.OnGetNowButtonClicked.Add(*this, &ShelfClickObserver::HandleGetNowButtonClicked);
  events.OnShelfParentalGateOpened.Add(*this, &ShelfClickObserver::HandleParentalGateOpened);
  events.OnShelfParentalGatePassed.Add(*this, &ShelfClickObserver::HandleParentalGatePassed);
}

void ShelfClickObserver::HandleShelfButtonClick(const std::string& bundleId) {
  _analyticsSender.TrackShelfOpen(bundleId);
  SendEventWithLog("shelf_icon_clicked");
}

void ShelfClickObserver::HandleGetNowButtonClicked(const std::string& bundleId, int order, bool canOpenApp,
                                                   const std::string& area) {
  _analyticsSender.TrackShelfClick(bundleId, canOpenApp, area, order);
  SendEventWithLog("shelf_download_button_clicked", {{"AppID", bundleId}, {"position", order}});
}

void ShelfClickObserver::HandleParentalGateOpened() { SendEventWithLog("shelf_parental_gate_open"); }
void ShelfClickObserver::HandleParentalGatePassed() { SendEventWithLog("shelf_parental_gate_success"); }

}  // namespace App::Analytics
