#include "App/Analytics/GeneralAnalyticsEvents.h"

#include "Scene/Scenes.h"

namespace App::Analytics {

void GeneralAnalyticsEvents::Initialize() {
  auto& scenes = Engine::Scenes::Current();
  scenes.Loaded.Add(*this, &GeneralAnalyticsEvents::HandleSceneLoaded);
  scenes.Unloading.Add(*this, &GeneralAnalyticsEvents::HandleSceneUnloaded);
}

}  // namespace App::Analytics
