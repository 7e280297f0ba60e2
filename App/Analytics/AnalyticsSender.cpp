#include "App/Analytics/AnalyticsSender.h"

#include <algorithm>
#include <utility>

#include "App/Analytics/AnalyticsExtensions.h"
#include "App/Analytics/SendToService.h"
#include "Core/Log.h"
#include "Core/Time.h"
#include "Scene/Scenes.h"

namespace App::Analytics {
namespace {

using namespace Engine;

bool IsBlank(const std::string& text) { return text.find_first_not_of(" \t\r\n") == std::string::npos; }

}  // namespace

void AnalyticsSender::SendEvent(const std::string& eventName, const AnalyticsParameters& parameters) {
  std::string text = "[AnalyticsSender] Event: " + eventName;
  for (const auto& [key, value] : parameters) text += "\n" + key + " - " + value;
  Log::Info(text);
  SendToService("Analytics", eventName, parameters);
}

void AnalyticsSender::SendSceneRelatedEvent(const std::string& eventName, AnalyticsParameters parameters) {
  parameters.push_back({"scene", GetSceneName()});
  SendEvent(eventName, parameters);
}

void AnalyticsSender::SendButtonEvent(const std::string& buttonName) {
  SendSceneRelatedEvent("ds_button_clicked", {{"button", buttonName}});
  statisticsServer_.SendEvent("button-click", {{"scene", GetSceneName()}, {"button_id", buttonName}});
}

void AnalyticsSender::SendStopColoringGameEvent(const std::string& image) {
  const auto entered = enterTimes_.find("game_coloring");
  if (entered == enterTimes_.end()) return;
  const std::string duration = GetAnalyticsRoundTime(Time::UtcNow() - entered->second);
  SendEvent("ds_stop_game_coloring", {{"image", image}, {"duration", duration}});
}

std::string AnalyticsSender::GetSceneName() const {
  const std::string& scene = Scenes::Current().ActiveName();
  if (scene == "Game" && stateProvider_) return GetDrawingAnalyticsSceneName(stateProvider_->CurrentState());
  return scene.starts_with("Onboarding") ? OnboardingPageName : GetAnalyticsActiveSceneName(scene);
}

std::string AnalyticsSender::CategoryOfScene() const {
  std::string scene = Scenes::Current().ActiveName();
  std::ranges::transform(scene, scene.begin(),
                         [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
  if (scene.find("gallery") != scene.npos) return AnalyticsCategory;
  return scene.find("freecontent") != scene.npos ? "free" : "none";
}

void AnalyticsSender::HandleSceneLoaded(const std::string& sceneName) {
  enterTimes_[sceneName] = Time::UtcNow();
  statisticsServer_.SendEvent("open-scene", {{"scene", sceneName}, {"prev_scene", previousSceneName_}});
  SendEvent("ds_open_scene",
            {{"scene", sceneName}, {"prev_scene", previousSceneName_}, {"category", CategoryOfScene()}});
}

void AnalyticsSender::HandleSceneUnloaded(std::string sceneName, const std::string& customPreviousSceneName) {
  const auto entered = enterTimes_.find(sceneName);
  if (entered == enterTimes_.end()) return;
  std::string duration = GetAnalyticsRoundTime(Time::UtcNow() - entered->second);
  if (!SecondsOnLastGameplayScene.empty()) {
    sceneName = std::exchange(LastGameplaySceneName, "");
    duration = std::exchange(SecondsOnLastGameplayScene, "");
  }
  previousSceneName_ = IsBlank(customPreviousSceneName) ? sceneName : customPreviousSceneName;
  statisticsServer_.SendEvent("close-scene", {{"scene", sceneName}});
  SendEvent("ds_close_scene", {{"scene", sceneName}, {"duration", duration}});
}

void AnalyticsSender::HandleSceneLoaded() {
  if (!std::exchange(ignoresNextScene_, false)) HandleSceneLoaded(GetSceneName());
}

void AnalyticsSender::HandleSceneUnloaded() {
  if (!ignoresNextScene_) HandleSceneUnloaded(GetSceneName());
}

}  // namespace App::Analytics
