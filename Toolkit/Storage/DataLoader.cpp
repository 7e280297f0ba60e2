#include "Toolkit/Storage/DataLoader.h"

#include "Core/Log.h"

namespace Toolkit {

using Engine::Log;

void DataLoader::LoadAsset() {
  if (SettingsAsset* asset = SettingsAssets::Current().Find(_path + _assetName + ".asset")) {
    Log::Info("Asset has been loaded: [" + asset->name + "]");
    return _onLoadSuccess(*asset);
  }
  Log::Error("Asset load has failed!");
  _onLoadFail();
}

}  // namespace Toolkit
