#pragma once
#include <chrono>
#include <map>
#include <string>

#include "App/Analytics/AnalyticsParameterInfo.h"
#include "App/Analytics/MMPAnalyticsSender.h"
#include "App/Game/StateProvider.h"

namespace App::Analytics {

// Through this, every feature tells what the child does. Nothing fails or waits here.
class AnalyticsSender {
 public:
  explicit AnalyticsSender(MMP::AnalyticsSender& statisticsServer,
                           const Game::IStateProvider* stateProvider = nullptr)
      : statisticsServer_(statisticsServer), stateProvider_(stateProvider) {}

  // What the gallery that is shown is about, and the page of the onboarding.
  std::string AnalyticsCategory = "none";
  std::string AnalyticsImage = "none";  // the picture that is open
  std::string OnboardingPageName = "Onboarding";
  // A game's time, reported in place of the next screen's.
  std::string SecondsOnLastGameplayScene, LastGameplaySceneName;

  void ResetAnalyticsImage() { AnalyticsImage = "none"; }

  void SendEvent(const std::string& eventName, const AnalyticsParameters& parameters = {});
  // With the screen's name as the last parameter.
  void SendSceneRelatedEvent(const std::string& eventName, AnalyticsParameters parameters = {});
  void SendButtonEvent(const std::string& buttonName);

  void SendStartColoringGameEvent(const std::string& image) {
    SendEvent("ds_start_game_coloring", {{"image", image}});
  }
  void SendStopColoringGameEvent(const std::string& image);

  std::string GetSceneName() const;
  void HandleSceneLoaded(const std::string& sceneName);
  void HandleSceneUnloaded(std::string sceneName, const std::string& customPreviousSceneName = "");

  // The same for whole scenes, as the app changes them.
  void HandleSceneLoaded();
  void HandleSceneUnloaded();
  void IgnoreNextSceneLoadEvents() { ignoresNextScene_ = true; }

 private:
  std::string CategoryOfScene() const;

  MMP::AnalyticsSender& statisticsServer_;
  const Game::IStateProvider* stateProvider_;
  std::map<std::string, std::chrono::system_clock::time_point> enterTimes_;
  std::string previousSceneName_ = "none";
  bool ignoresNextScene_ = false;
};

}  // namespace App::Analytics
