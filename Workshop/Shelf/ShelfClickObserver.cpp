#include "Workshop/Shelf/ShelfClickObserver.h"

#include "App/ParentSettings/ParentsAreaEvents.h"
#include "Scene/Scenes.h"

namespace Workshop {

using App::Analytics::AttributionService;
using App::Analytics::StatServer::StatServerSender;

ShelfClickObserver::ShelfClickObserver(const AttributionService& attributionService,
                                       StatServerSender& analyticsSender)
    : _attributionService(attributionService), _analyticsSender(analyticsSender) {
  auto& events = App::ParentSettings::ParentsAreaEvents::Current();
  events.onShelfButtonShow.Add(*this,
                               [this](const std::string& id) { _analyticsSender.TrackShelfImpression(id); });
  events.onShelfButtonClick.Add(*this,
                                [this](const std::string&) { _analyticsSender.SendEvent("shelf-open"); });
  events.onShelfClosed.Add(*this, [this] { _analyticsSender.TrackShelfClose(); });
  events.onGetNowButtonClicked.Add(*this, &ShelfClickObserver::OnGetNowButtonClicked);
}

void ShelfClickObserver::OnGetNowButtonClicked(const std::string& bundleId, int order, bool canOpenApp,
                                               const std::string& area) {
  _analyticsSender.SendEvent("shelf-click", {{"bundle_id", bundleId},
                                             {"installed", canOpenApp},
                                             {"area", area},
                                             {"position", order},
                                             {"appsflyer_id", _attributionService.Id()}});
}

void ShelfClickObserverSingleton::OnAwakened() {
  Scope& app = *Scenes::Current().AppScope();
  _shelfClickObserver =
      MakeTracked<ShelfClickObserver>(app.Resolve<AttributionService>(), app.Resolve<StatServerSender>());
}

}  // namespace Workshop
