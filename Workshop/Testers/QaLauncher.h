#pragma once
#include "App/Analytics/StatServer/AnalyticsStorage.h"
#include "App/ContentDelivery/ContentDeliveryConfiguration.h"
#include "Workshop/Bench.h"

namespace Workshop {

// Before the app's first scene: where its content comes from, and a device as good as new.
class QaLauncher : public Component {
 public:
  Required<UI::Button> _launchButton{*this, "_launchButton"}, _clearCacheButton{*this, "_clearCacheButton"};
  Required<UI::InputField> _remoteUrlInput{*this, "_remoteUrlInput"};
  Required<UI::Toggle> _androidToggle{*this, "_androidToggle"}, _useProdToggle{*this, "_useProdToggle"};

  void LaunchGame();
  void ClearCache();

  void OnCreated() override;

 private:
  Task<> Clear();
  Task<> DeleteAll();
  void ForgetWaitingEvents();

  Needs<App::ContentDelivery::ContentDeliveryConfiguration> _contentDeliveryConfiguration{*this};
  Needs<App::Analytics::StatServer::AnalyticsStorage> _events{*this};
};

void BuildQaLauncher(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
