#pragma once
#include <map>
#include <memory>
#include <string>

#include "Core/Event.h"
#include "Core/Run.h"
#include "Graphics/Texture.h"

namespace Toolkit {

// Something that screens share by its address instead of by references to each other.
class SettingsAsset : public Engine::Tracked {
 public:
  std::string name;
};

// The run's assets, by addresses such as "Assets/Settings/Progress.asset".
class SettingsAssets {
 public:
  static SettingsAssets& Current() { return Engine::OfRun<SettingsAssets>(); }

  void Add(const std::string& address, std::shared_ptr<SettingsAsset> asset) {
    assets_[address] = std::move(asset);
  }
  SettingsAsset* Find(const std::string& address) const {
    const auto found = assets_.find(address);
    return found == assets_.end() ? nullptr : found->second.get();
  }

 private:
  std::map<std::string, std::shared_ptr<SettingsAsset>> assets_;
};

using CustomKitEvent = Engine::Event<>;
using StringKitEvent = Engine::Event<const std::string&>;
using Texture2DKitEvent = Engine::Event<const std::string&, const Engine::Shared<Engine::Texture>&>;
using AssetKitEvent = Engine::Event<SettingsAsset&>;

}  // namespace Toolkit
