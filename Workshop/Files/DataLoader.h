#pragma once
#include "Assets/SettingsAssets.h"
#include "Core/Event.h"
#include "Core/Log.h"
#include "Scene/Component.h"

namespace Workshop {

// Fetches a settings asset by its name for whoever is bound to its events.
template <class Asset>
class DataLoader : public Engine::Component {
 public:
  std::string path = "Assets/Settings/";
  std::string assetName;
  Engine::Event<Asset&> onLoadSuccess;
  Engine::Event<> onLoadFail;

  void LoadAsset() {
    if (Asset* asset = Engine::SettingsAssets::Find<Asset>(path + assetName + ".asset")) {
      Engine::Log::Info("Asset has been loaded: [" + assetName + "]");
      return onLoadSuccess(*asset);
    }
    Engine::Log::Error("Asset load has failed!");
    onLoadFail();
  }
};

}  // namespace Workshop
