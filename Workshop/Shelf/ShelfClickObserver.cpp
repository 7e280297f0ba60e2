#include "Workshop/Shelf/ShelfClickObserver.h"

#include "App/ParentSettings/ParentsAreaEvents.h"
#include "Scene/Scenes.h"

namespace Workshop {

using App::Analytics::AttributionService;
using App::Analytics::StatServer::AnalyticsSender;

ShelfClickObserver::ShelfClickObserver(const AttributionService& attributionService,
                                       AnalyticsSender& analyticsSender)
    : _attributionService(attributionService), _analyticsSender(analyticsSender) {
  auto& events = App::ParentSettings::ParentsAreaEvents::Current();
  events.OnShelfButtonShow.Add(*this,
                               [this](const std::string& id) { _analyticsSender.TrackShelfImpression(id); });
  events.OnShelfButtonClick.Add(*this,
                                [this](const std::string&) { _analyticsSender.SendEvent("shelf-open"); });
  events.OnShelfClosed.Add(*this, [this] { _analyticsSender.TrackShelfClose(); });
  events.OnGetNowButtonClicked.Add(*this, &ShelfClickObserver::OnGetNowButtonClicked);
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
      MakeTracked<ShelfClickObserver>(app.Resolve<AttributionService>(), app.Resolve<AnalyticsSender>());
}

}  // namespace Workshop
