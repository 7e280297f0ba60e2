#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/Seasons/ThematicEventSettings.h"
#include "Core/Tracked.h"
#include "Injection/Roles.h"

namespace App::Seasons {

// Tells the statistics when the festive skin is offered, chosen or declined. One for the whole run.
class ThematicAnalytics : public Engine::Tracked, public Engine::IInitializable, public Engine::IDisposable {
 public:
  explicit ThematicAnalytics(Analytics::AnalyticsSender& analyticsSender)
      : _analyticsSender(analyticsSender) {}

  void Initialize() override;
  void Dispose() override;

 private:
  void SendActivatedAnalytics();
  void SendAcceptAnalytics();
  void SendDeclineAnalytics();
  void SendThemeChangeEvent();
  void SendThemeApplyEvent(const std::string& themeKey);

  const ThematicEventSettings& _settings = ThematicEventSettings::Current();
  Analytics::AnalyticsSender& _analyticsSender;
};

}  // namespace App::Seasons
