#pragma once
#include <map>
#include <string>

#include "App/Analytics/Attribution/ApplicationAnalytics.h"
#include "Scene/SceneObject.h"

namespace App::Analytics {

struct AttributionEventNames {
  static constexpr const char *FIRST_LAUNCH = "af_first_launch", *FIRST_OPEN = "af_first_open",
                              *ONBOARDING_COMPLETED = "af_onboarding_completed",
                              *GAME_COMPLETED = "af_game_completed";
};

// The service that ties an installation to the advertisement that brought it.
class IAttributionService {
 public:
  using Parameters = std::map<std::string, std::string>;
  virtual ~IAttributionService() = default;
  virtual bool IsAttributionEnabled() const = 0;
  virtual bool IsInitialized() const = 0;
  virtual std::string Id() const = 0;  // of this installation
  virtual void SendEvent(const std::string& id, const Parameters& parameters = {}) = 0;
};

// What the service knows the app by. None of it is shipped.
struct AttributionPreferences {
  std::string DevKey, AppId;
  bool IsGetConversionData = false;
  Engine::Ref<Engine::SceneObject> ConversionData;  // hears where the installation came from
};

// Through this the service would tell where the installation came from, or which link opened the app.
class IAttributionConversionData {
 public:
  virtual ~IAttributionConversionData() = default;
  virtual void onConversionDataSuccess(const std::string& conversionData) = 0;
  virtual void onConversionDataFail(const std::string& error) = 0;
  virtual void onAppOpenAttribution(const std::string& attributionData) = 0;
  virtual void onAppOpenAttributionFailure(const std::string& error) = 0;
};

// Nobody initialises the service in this app, so no event leaves it.
class AttributionService : public IAttributionService, public IAttributionConversionData {
 public:
  explicit AttributionService(const AttributionPreferences& preferences);

  const AttributionPreferences& Settings() const { return _preferences; }
  bool IsAttributionEnabled() const override { return true; }
  bool IsInitialized() const override { return false; }
  std::string Id() const override;
  void SendEvent(const std::string& id, const Parameters& parameters = {}) override;
  void TrackAttributionFirstLaunch();

  void onConversionDataSuccess(const std::string& conversionData) override;
  void onConversionDataFail(const std::string& error) override;
  void onAppOpenAttribution(const std::string& attributionData) override;
  void onAppOpenAttributionFailure(const std::string& error) override;

 private:
  const AttributionPreferences& _preferences;
  bool _isFirstLaunch = false;
};

class AttributionAnalyticsService : public IAnalyticsService,
                                    public IApplicationAnalyticsTracker,
                                    public IGameplayAnalyticsTracker {
 public:
  explicit AttributionAnalyticsService(IAttributionService& attributionService)
      : _attributionService(attributionService) {}
  void SendOnboardingCompleted(const Parameters&) override {
    _attributionService.SendEvent(AttributionEventNames::ONBOARDING_COMPLETED);
  }
  void SendGameCompleted(const Parameters&) override {
    _attributionService.SendEvent(AttributionEventNames::GAME_COMPLETED);
  }

 private:
  IAttributionService& _attributionService;
};

}  // namespace App::Analytics
