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
  std::string _path = "Assets/Settings/";
  std::string _assetName;
  Engine::Event<Asset&> _onLoadSuccess;
  Engine::Event<> _onLoadFail;

  void LoadAsset() {
    if (Asset* asset = Engine::SettingsAssets::Find<Asset>(_path + _assetName + ".asset")) {
      Engine::Log::Info("Asset has been loaded: [" + _assetName + "]");
      return _onLoadSuccess(*asset);
    }
    Engine::Log::Error("Asset load has failed!");
    _onLoadFail();
  }
};

}  // namespace Workshop
