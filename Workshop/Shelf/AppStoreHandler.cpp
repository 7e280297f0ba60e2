#include "Workshop/Shelf/AppStoreHandler.h"

#include "Async/Waits.h"
#include "Core/Log.h"
#include "Scene/Scenes.h"

namespace Workshop {
namespace {

constexpr double UntilTurned = 0.1;
constexpr const char* ReceiverName = "AppStoreHandler";

void LogOverlay(const std::string& what) { Log::Info("[AppStoreHandler] Appstore " + what); }

}  // namespace

ReceiverAnswerFromAppStore& ReceiverAnswerFromAppStore::Instance() {
  SceneObject& persistent = Scenes::Current().Persistent();
  if (SceneObject* object = persistent.FindChild(ReceiverName))
    return object->Get<ReceiverAnswerFromAppStore>();
  return persistent.AddChild(ReceiverName).AddComponent<ReceiverAnswerFromAppStore>();
}

AppStoreHandler::AppStoreHandler() {
  auto& receiver = ReceiverAnswerFromAppStore::Instance();
  receiver.onReceiveCallback.Add(*this, &AppStoreHandler::AppStoreClosed);
  receiver.onSkShow.Add(*this, [] { LogOverlay("SKShowStart"); });
  receiver.onSkHide.Add(*this, [] { LogOverlay("SKDismissFinish"); });
}

Task<> AppStoreHandler::OpenAppInStore(std::int64_t appId, const std::string& campaignToken,
                                       const std::string& providerToken) {
  Log::Info("--- OpenAppInStore --- appId: " + std::to_string(appId) + "\nCampaign Token: " + campaignToken +
            "\nProvider Token: " + providerToken);
  return Finished();
}

Task<> AppStoreHandler::SetPortraitModeAsync() {
  _turnedFrom = Screen::Current().Orientation();
  co_await _rectsPositionSaver.SaveProperties();
  co_await Delay(UntilTurned);
  Screen::Current().Turn(ScreenOrientation::Portrait);
  co_await Delay(UntilTurned);
  Log::Info("[AppStoreHandler] OnOpenAppStore is invoked");
  onOpenAppStore();
}

void AppStoreHandler::AppStoreClosed() { TurnBack().Forget(); }

Task<> AppStoreHandler::TurnBack() {
  if (const auto before = std::exchange(_turnedFrom, std::nullopt)) {
    Screen::Current().Turn(*before);
    co_await Delay(UntilTurned);
    _rectsPositionSaver.RevertRects().Forget();
  }
  onCloseAppStore();
  LogOverlay("closed.");
}

}  // namespace Workshop
