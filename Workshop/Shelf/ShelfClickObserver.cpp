#include "Workshop/Shelf/ShelfClickObserver.h"

#include "App/ParentSettings/ParentsAreaEvents.h"
#include "Scene/Scenes.h"

namespace Workshop {

using App::Analytics::IAppsFlyerService;
using App::Analytics::MMP::AnalyticsSender;

ShelfClickObserver::ShelfClickObserver(const IAppsFlyerService& appsFlyerService,
                                       AnalyticsSender& analyticsSender)
    : _appsFlyerService(appsFlyerService), _analyticsSender(analyticsSender) {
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
                                             {"appsflyer_id", _appsFlyerService.Id()}});
}

void MonoShelfClickObserver::OnAwakened() {
  Scope& app = *Scenes::Current().AppScope();
  _shelfClickObserver =
      MakeTracked<ShelfClickObserver>(app.Resolve<IAppsFlyerService>(), app.Resolve<AnalyticsSender>());
}

}  // namespace Workshop
