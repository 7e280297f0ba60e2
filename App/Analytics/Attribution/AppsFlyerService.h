#pragma once
#include <map>
#include <string>

#include "App/Analytics/Attribution/ApplicationAnalytics.h"

namespace App::Analytics {

struct AFEventID {
  static constexpr const char *FIRST_LAUNCH = "af_first_launch", *FIRST_OPEN = "af_first_open",
                              *ONBOARDING_COMPLETED = "af_onboarding_completed",
                              *GAME_COMPLETED = "af_game_completed";
};

// The service that ties an installation to the advertisement that brought it.
class IAppsFlyerService {
 public:
  using Parameters = std::map<std::string, std::string>;
  virtual ~IAppsFlyerService() = default;
  virtual bool IsInitialized() const = 0;
  virtual std::string Id() const = 0;  // of this installation
  virtual void SendEvent(const std::string& id, const Parameters& parameters = {}) = 0;
};

// Nobody initialises the service in this app, so no event leaves it.
class AppsFlyerService : public IAppsFlyerService {
 public:
  AppsFlyerService();

  bool IsInitialized() const override { return false; }
  std::string Id() const override;
  void SendEvent(const std::string& id, const Parameters& parameters = {}) override;
  void TrackAppsFlyerFirstLaunch();

 private:
  bool _isFirstLaunch = false;
};

class AppsFlyerAnalyticsService : public IAnalyticsService,
                                  public IApplicationAnalyticsTracker,
                                  public IGameplayAnalyticsTracker {
 public:
  explicit AppsFlyerAnalyticsService(IAppsFlyerService& appsFlyerService)
      : _appsFlyerService(appsFlyerService) {}
  void SendOnboardingCompleted(const Parameters&) override {
    _appsFlyerService.SendEvent(AFEventID::ONBOARDING_COMPLETED);
  }
  void SendGameCompleted(const Parameters&) override {
    _appsFlyerService.SendEvent(AFEventID::GAME_COMPLETED);
  }

 private:
  IAppsFlyerService& _appsFlyerService;
};

}  // namespace App::Analytics
