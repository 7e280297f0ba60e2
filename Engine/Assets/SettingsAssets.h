#pragma once
#include <map>
#include <memory>
#include <string>
#include <typeindex>

#include "Core/Run.h"

namespace Engine {

// What designers set: plain structs with defaults, one object for each name and type. Everybody who asks for
// a name gets the same one; what is changed in it lasts until the run ends.
class SettingsAssets {
 public:
  // Made with the struct's defaults when nobody has asked before.
  template <class T>
  static T& Get(const std::string& name) {
    auto& asset = OfRun<SettingsAssets>().assets_[{name, typeid(T)}];
    if (!asset) asset = std::make_shared<T>();
    return *static_cast<T*>(asset.get());
  }
  // None when Get has never made one of that name and type.
  template <class T>
  static T* Find(const std::string& name) {
    const auto& assets = OfRun<SettingsAssets>().assets_;
    const auto found = assets.find({name, typeid(T)});
    return found == assets.end() ? nullptr : static_cast<T*>(found->second.get());
  }

 private:
  std::map<std::pair<std::string, std::type_index>, std::shared_ptr<void>> assets_;
};

}  // namespace Engine
