#pragma once
#include <map>
#include <optional>
#include <string>

#include "App/Analytics/AnalyticsParameterInfo.h"
#include "App/Analytics/StatServer/AnalyticsEvent.h"
#include "App/ContentDelivery/WorldsData.h"
#include "App/Game/StateProvider.h"

namespace App::Analytics {
namespace StatServer {
class StatServerSender;
}

// Through this, every feature tells what the child does. Nothing fails or waits here.
class AnalyticsSender {
 public:
  explicit AnalyticsSender(StatServer::StatServerSender* statisticsServer = nullptr,
                           const Game::IStateProvider* stateProvider = nullptr)
      : _statisticsServer(statisticsServer), _stateProvider(stateProvider) {}

  // What the gallery that is shown is about, and the page of the onboarding.
  std::string analyticsCategory = "none";
  std::string analyticsImage = "none";  // the picture that is open
  std::string currentCharacter;         // the character that is being drawn
  std::string onboardingPageName = "Onboarding";
  // A game's time, reported in place of the next screen's.
  std::string secondsOnLastGameplayScene, lastGameplaySceneName;

  void ResetAnalyticsImage() { analyticsImage = "none"; }

  void SendEvent(const std::string& eventName, const AnalyticsParameters& parameters = {});
  // With the screen's name as the last parameter, or the character's.
  void SendSceneRelatedEvent(const std::string& eventName, AnalyticsParameters parameters = {});
  void SendImageRelatedEvent(const std::string& eventName, AnalyticsParameters parameters = {});
  void SendButtonEvent(const std::string& buttonName);

  // What is true of the whole run.
  void SetUserProperty(const std::string& name, const std::string& value);
  void SetFirstLaunchUserProperty(bool isFirstLaunch) {
    SetUserProperty("is_first_open", isFirstLaunch ? "true" : "false");
  }
  void SetVersionBuildNumberUserProp(const std::string& buildNumber) {
    SetUserProperty("version_build_number", buildNumber);
  }
  void SetAnalyticsVersionUserProp() { SetUserProperty("analytics_version", "v3"); }

  // Games. How long one was played is known when its screen was opened in this run; else a stop is not told.
  void SendStart(const std::string& game, const std::string& image);
  void SendStop(const std::string& game, const std::string& image);

  void SendDeleteCanvasesFreeDrawingMenu(int deleted, int remaining);
  void SendChangeCategoryMandalaMenu(const std::string& category);
  void SendChangeCategoryMandalaGame(const std::string& category);

  // How much of a mode was done so far.
  void SendProgressEvent_origin(const std::vector<ContentDelivery::World>& worlds);
  void SendProgressEvent_freeDrawing(int imagesCreated);
  void SendProgressEvent_mandala(int free, int x2, int x4, int x6);
  void SendProgressEvent_starsDrawing(int totalImages);

  // Counts each picture once, over all runs. The prefix tells what is counted of it.
  static void TryIncrementUniqueImages(const std::string& imageName, const std::string& prefix,
                                       const std::string& countKey);
  static void TryIncrementUniqueImagesStarted(const std::string& imageName);
  static void TryIncrementUniqueImagesFinished(const std::string& imageName);

  std::string GetSceneName() const;
  void HandleSceneLoaded(const std::string& sceneName);
  void HandleSceneUnloaded(std::string sceneName, const std::string& customPreviousSceneName = "");
  // On the clock of Time::RealNow; none for a screen that was not opened in this run.
  std::optional<double> TryGetEnterTime(const std::string& sceneName) const;

  // The same for whole scenes, as the app changes them.
  void HandleSceneLoaded();
  void HandleSceneUnloaded();
  void IgnoreNextSceneLoadEvents() { _ignoresNextScene = true; }

 private:
  void SendToServer(const std::string& eventName, const StatServer::Payload& payload);
  std::string CategoryOfScene() const;

  StatServer::StatServerSender* _statisticsServer;
  const Game::IStateProvider* _stateProvider;
  std::map<std::string, double> _enterTimes;  // not by the date, which may be set meanwhile
  std::string _previousSceneName = "none";
  bool _ignoresNextScene = false;
};

}  // namespace App::Analytics
