#pragma once
#include "App/Analytics/Attribution/AdAttributionTokenService.h"
#include "App/Analytics/Attribution/AppsFlyerService.h"
#include "App/Analytics/Observers/ForParentsObserver.h"
#include "App/Analytics/Observers/ShelfClickObserver.h"
#include "App/Analytics/StatServer/MMPAnalyticsSender.h"
#include "Toolkit/Singletons/SceneSingleton.h"

// The app's statistics for whoever has no scope to ask: MonoAnalyticsSender::Instance()->Service(). They hand
// out the app's own services, so nothing is told twice.
namespace Workshop {

template <class Self, class T>
class ServiceSingleton : public Toolkit::SceneSingleton<Self> {
 public:
  T& Service() const { return *service_; }

 private:
  Engine::Needs<T> service_{*this};
};

namespace Stat = App::Analytics;

class MonoAnalyticsSender : public ServiceSingleton<MonoAnalyticsSender, Stat::MMP::AnalyticsSender> {};
class MonoForParentsObserver : public ServiceSingleton<MonoForParentsObserver, Stat::ForParentsObserver> {};
class MonoShelfClickObserver : public ServiceSingleton<MonoShelfClickObserver, Stat::ShelfClickObserver> {};
class MonoAppsFlyerService : public ServiceSingleton<MonoAppsFlyerService, Stat::IAppsFlyerService> {};
class MonoAdAttributionTokenService
    : public ServiceSingleton<MonoAdAttributionTokenService, Stat::AdAttributionTokenService> {};

}  // namespace Workshop
