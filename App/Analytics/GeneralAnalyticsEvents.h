#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "Core/Tracked.h"
#include "Injection/Roles.h"

namespace App::Analytics {

// Tells of every scene that comes and goes, from the first on.
class GeneralAnalyticsEvents : public Engine::Tracked, public Engine::IInitializable {
 public:
  explicit GeneralAnalyticsEvents(AnalyticsSender& analyticsSender) : _analyticsSender(analyticsSender) {}

  void Initialize() override;

 private:
  void HandleSceneLoaded(const std::string&) { _analyticsSender.HandleSceneLoaded(); }
  void HandleSceneUnloaded(const std::string&) { _analyticsSender.HandleSceneUnloaded(); }

  AnalyticsSender& _analyticsSender;
};

}  // namespace App::Analytics
