#include "App/Analytics/AnalyticsSender.h"

#include <algorithm>
#include <utility>

#include "App/Analytics/AnalyticsExtensions.h"
#include "App/Analytics/OutsideUser.h"
#include "App/Analytics/StatServer/StatServerSender.h"
#include "Core/Log.h"
#include "Core/LowerCase.h"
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
  OutsideUser::SendEvent(eventName, parameters).Forget();
}

void AnalyticsSender::SendSceneRelatedEvent(const std::string& eventName, AnalyticsParameters parameters) {
  parameters.push_back({"scene", GetSceneName()});
  SendEvent(eventName, parameters);
}

void AnalyticsSender::SendImageRelatedEvent(const std::string& eventName, AnalyticsParameters parameters) {
  parameters.push_back({"image", LowerCase(currentCharacter)});
  SendEvent(eventName, parameters);
}

void AnalyticsSender::SendButtonEvent(const std::string& buttonName) {
  SendSceneRelatedEvent("ds_button_clicked", {{"button", buttonName}});
  SendToServer("button-click", {{"scene", GetSceneName()}, {"button_id", buttonName}});
}

void AnalyticsSender::SendToServer(const std::string& eventName, const StatServer::Payload& payload) {
  if (_statisticsServer) _statisticsServer->SendEvent(eventName, payload);
}

void AnalyticsSender::SetUserProperty(const std::string& name, const std::string& value) {
  OutsideUser::SetUserProperty(name, value).Forget();
}

std::string AnalyticsSender::GetSceneName() const {
  const std::string& scene = Scenes::Current().ActiveName();
  if (scene.starts_with("Onboarding")) return onboardingPageName;
  return GetAnalyticsActiveSceneName(_stateProvider ? _stateProvider->CurrentState() : Game::State::MainMenu,
                                     scene);
}

std::string AnalyticsSender::CategoryOfScene() const {
  const std::string scene = LowerCase(Scenes::Current().ActiveName());
  if (scene.find("gallery") != scene.npos) return analyticsCategory;
  return scene.find("freecontent") != scene.npos ? "free" : "none";
}

std::optional<double> AnalyticsSender::TryGetEnterTime(const std::string& sceneName) const {
  const auto entered = _enterTimes.find(sceneName);
  return entered == _enterTimes.end() ? std::nullopt : std::optional(entered->second);
}

void AnalyticsSender::HandleSceneLoaded(const std::string& sceneName) {
  _enterTimes[sceneName] = Time::RealNow();
  SendToServer("open-scene", {{"scene", sceneName}, {"prev_scene", _previousSceneName}});
  SendEvent("ds_open_scene",
            {{"scene", sceneName}, {"prev_scene", _previousSceneName}, {"category", CategoryOfScene()}});
}

void AnalyticsSender::HandleSceneUnloaded(std::string sceneName, const std::string& customPreviousSceneName) {
  std::string duration = std::exchange(secondsOnLastGameplayScene, "");
  if (!duration.empty())
    sceneName = std::exchange(lastGameplaySceneName, "");
  else if (const auto entered = TryGetEnterTime(sceneName))
    duration = GetAnalyticsRoundTime(Time::RealNow() - *entered);
  else
    return;
  _previousSceneName = IsBlank(customPreviousSceneName) ? sceneName : customPreviousSceneName;
  SendToServer("close-scene", {{"scene", sceneName}});
  SendEvent("ds_close_scene", {{"scene", sceneName}, {"duration", duration}});
}

void AnalyticsSender::HandleSceneLoaded() {
  if (!std::exchange(_ignoresNextScene, false)) HandleSceneLoaded(GetSceneName());
}

void AnalyticsSender::HandleSceneUnloaded() {
  if (!_ignoresNextScene) HandleSceneUnloaded(GetSceneName());
}

}  // namespace App::Analytics
