#include "App/Analytics/Observers/ShelfClickObserver.h"

#include "App/Analytics/OutsideEvents.h"
#include "App/ParentSettings/ParentsAreaEvents.h"

namespace App::Analytics {

using OutsideEvents::SendEventWithLog;

ShelfClickObserver::ShelfClickObserver(StatServer::StatServerSender& analyticsSender)
    : _analyticsSender(analyticsSender) {
  auto& events = ParentSettings::ParentsAreaEvents::Current();
  events.onShelfButtonShow.Add(analyticsSender, &StatServer::StatServerSender::TrackShelfImpression);
  events.onShelfButtonClick.Add(*this, &ShelfClickObserver::HandleShelfButtonClick);
  events.onShelfClosed.Add(analyticsSender, &StatServer::StatServerSender::TrackShelfClose);
  events.onGetNowButtonClicked.Add(*this, &ShelfClickObserver::HandleGetNowButtonClicked);
  events.onShelfParentalGateOpened.Add(*this, &ShelfClickObserver::HandleParentalGateOpened);
  events.onShelfParentalGatePassed.Add(*this, &ShelfClickObserver::HandleParentalGatePassed);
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
