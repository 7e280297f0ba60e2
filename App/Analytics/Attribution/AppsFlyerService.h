#pragma once
#include <map>
#include <string>

#include "App/Analytics/Attribution/ApplicationAnalytics.h"
#include "Scene/SceneObject.h"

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
  virtual bool IsAppsFlyerEnabled() const = 0;
  virtual bool IsInitialized() const = 0;
  virtual std::string Id() const = 0;  // of this installation
  virtual void SendEvent(const std::string& id, const Parameters& parameters = {}) = 0;
};

// What the service knows the app by. None of it is shipped.
struct AppsFlyerPreferences {
  std::string DevKey, AppId;
  bool IsGetConversionData = false;
  Engine::Ref<Engine::SceneObject> ConversionData;  // hears where the installation came from
};

// Through this the service would tell where the installation came from, or which link opened the app.
class IAppsFlyerConversionData {
 public:
  virtual ~IAppsFlyerConversionData() = default;
  virtual void onConversionDataSuccess(const std::string& conversionData) = 0;
  virtual void onConversionDataFail(const std::string& error) = 0;
  virtual void onAppOpenAttribution(const std::string& attributionData) = 0;
  virtual void onAppOpenAttributionFailure(const std::string& error) = 0;
};

// Nobody initialises the service in this app, so no event leaves it.
class AppsFlyerService : public IAppsFlyerService, public IAppsFlyerConversionData {
 public:
  explicit AppsFlyerService(const AppsFlyerPreferences& preferences);

  const AppsFlyerPreferences& Settings() const { return _preferences; }
  bool IsAppsFlyerEnabled() const override { return true; }
  bool IsInitialized() const override { return false; }
  std::string Id() const override;
  void SendEvent(const std::string& id, const Parameters& parameters = {}) override;
  void TrackAppsFlyerFirstLaunch();

  void onConversionDataSuccess(const std::string& conversionData) override;
  void onConversionDataFail(const std::string& error) override;
  void onAppOpenAttribution(const std::string& attributionData) override;
  void onAppOpenAttributionFailure(const std::string& error) override;

 private:
  const AppsFlyerPreferences& _preferences;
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
