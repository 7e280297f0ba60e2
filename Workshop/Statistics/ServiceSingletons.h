#pragma once
#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "App/Analytics/Attribution/AttributionService.h"
#include "App/Analytics/Observers/ForParentsObserver.h"
#include "App/Analytics/StatServer/StatServerSender.h"
#include "Toolkit/Singletons/SceneSingleton.h"

// The app's statistics for whoever has no scope to ask: AnalyticsSenderSingleton::Instance()->Service(). The
// singletons hand out the app's own services, so nothing is told twice.
namespace Workshop {

template <class Self, class T>
class ServiceSingleton : public Toolkit::SceneSingleton<Self> {
 public:
  T& Service() const { return *service_; }

 private:
  Engine::Needs<T> service_{*this};
};

namespace Stat = App::Analytics;

class AnalyticsSenderSingleton
    : public ServiceSingleton<AnalyticsSenderSingleton, Stat::StatServer::StatServerSender> {};
class ForParentsObserverSingleton
    : public ServiceSingleton<ForParentsObserverSingleton, Stat::ForParentsObserver> {};
class AttributionSingleton : public ServiceSingleton<AttributionSingleton, Stat::AttributionService> {};
class AdAttributionTokenSingleton
    : public ServiceSingleton<AdAttributionTokenSingleton, Stat::AdAttributionTokenService> {};

}  // namespace Workshop
