#pragma once
#include "Scene/Component.h"
#include "Toolkit/Variables/SettingsAsset.h"

namespace Toolkit {

// Fetches a settings asset by its name for whoever is bound to its events.
class DataLoader : public Engine::Component {
 public:
  std::string _path = "Assets/Settings/";
  std::string _assetName;
  AssetKitEvent _onLoadSuccess;
  CustomKitEvent _onLoadFail;

  void LoadAsset();
};

}  // namespace Toolkit
